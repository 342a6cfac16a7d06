import type { NormalizedFinancialAddress } from './NormalizedFinancialAddress'

/** An address that was requested and is not active yet. */
export type PendingAddressRequest = {
  key: number
  currency: string
  /** Set, together with `timeoutAt`, once the server has responded with a pending address. */
  financialAddressId: string | null
  timeoutAt: number | null
}

export type AddressRequestOutcome = { timedOut: boolean; failed: boolean; error?: unknown }

export type AddressRequests = {
  /** Keeps its identity while no request changes: the effect that runs the timeouts depends on it. */
  pending: readonly PendingAddressRequest[]
  /** By currency, the outcome of the last request if it failed or timed out. */
  outcomes: ReadonlyMap<string, AddressRequestOutcome>
}

type Request = Pick<PendingAddressRequest, 'key' | 'currency'>
type Address = Pick<NormalizedFinancialAddress, 'id' | 'status'>

export const noAddressRequests: AddressRequests = { pending: [], outcomes: new Map() }

const failed = (error?: unknown): AddressRequestOutcome => ({ timedOut: false, failed: true, error })

// The bank that opens euro accounts is slower.
const patienceFor = (currency: string) => (currency === 'eur' ? 60_000 : 30_000)

export function beginRequest({ pending, outcomes }: AddressRequests, request: Request): AddressRequests {
  const others = new Map(outcomes)
  others.delete(request.currency)
  return {
    pending: [...pending, { ...request, financialAddressId: null, timeoutAt: null }],
    outcomes: others,
  }
}

export function endRequest(
  { pending, outcomes }: AddressRequests,
  { key, currency }: Request,
  outcome?: AddressRequestOutcome,
): AddressRequests {
  return {
    pending: pending.some((request) => request.key === key)
      ? pending.filter((request) => request.key !== key)
      : pending,
    outcomes: outcome ? new Map(outcomes).set(currency, outcome) : outcomes,
  }
}

/** Applies the server's response to a request. A pending address keeps the request open until a deadline. */
export function receiveAnswer(
  requests: AddressRequests,
  request: Request,
  { address, error }: { address?: Address | null; error?: unknown },
  now: number,
): AddressRequests {
  if (address?.status === 'pending') {
    const begun = { financialAddressId: address.id, timeoutAt: now + patienceFor(request.currency) }
    return {
      ...requests,
      pending: requests.pending.map((one) => (one.key === request.key ? { ...one, ...begun } : one)),
    }
  }
  const hasFailed = address?.status === 'failed' || Boolean(error)
  return endRequest(requests, request, hasFailed ? failed(error) : undefined)
}

export const rejectRequest = (requests: AddressRequests, request: Request, error: unknown): AddressRequests =>
  endRequest(requests, request, failed(error))

export const expireRequest = (requests: AddressRequests, request: Request): AddressRequests =>
  endRequest(requests, request, { timedOut: true, failed: false })

/** Ends the requests whose address became active or failed. Returns the same object when none did. */
export function settleRequests(requests: AddressRequests, addresses: readonly Address[]): AddressRequests {
  return requests.pending.reduce((rest, request) => {
    const status = addresses.find(({ id }) => id === request.financialAddressId)?.status
    if (status === 'active') return endRequest(rest, request)
    return status === 'failed' ? endRequest(rest, request, failed()) : rest
  }, requests)
}
