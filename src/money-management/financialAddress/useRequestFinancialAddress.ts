/*
 * Creates addresses and follows each request from the call to its outcome. All progress lives in
 * one state value that changes through the functions from addressRequests: a request begins, then
 * is ended, answered or rejected, and an answered one is later settled by the polled list or
 * expired by a timer. One effect derives polling and timers from the pending requests, so nothing
 * else here starts or stops them. Results are stored by currency, and the hook reports only on the
 * currency it was given.
 */
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { announceChange } from '@wisp/data/client/links/changes'
import { useFlag } from '../core/flags'
import {
  beginRequest,
  endRequest,
  expireRequest,
  noAddressRequests,
  receiveAnswer,
  rejectRequest,
  settleRequests,
} from './addressRequests'
import { type AddressCreation, buildAddressCreation, type FundingKind } from './buildAddressCreation'
import type { CredentialType, NormalizedFinancialAddress } from './NormalizedFinancialAddress'
import type { PollingController } from './sharePolling'
import useCreateFinancialAddressMutation from './useCreateFinancialAddressMutation'
import useCreateFinancialAddressV2Mutation from './useCreateFinancialAddressV2Mutation'

type Options = PollingController & {
  /** A token narrowed to the permission to create addresses. */
  createToken?: CapabilityToken | null
  /** The current result of the polled address list. */
  allAddresses: readonly Pick<NormalizedFinancialAddress, 'id' | 'status'>[]
  financialAccountId: string
  currency: string
}

export type RequestFinancialAddress = (
  credentialType?: CredentialType,
  network?: string,
  /** For a stablecoin. */
  funding?: FundingKind,
) => void

const pollInterval = 2000

/** Requests a new address and polls the list until the address is active, has failed or has timed out. */
export function useRequestFinancialAddress(options: Options) {
  const { createToken, allAddresses, financialAccountId, currency, startPolling } = options
  const [requests, setRequests] = useState(noAddressRequests)
  // State is set while rendering, which ends only because `settleRequests` returns the very same
  // object when nothing in the list settles a request. A copy returned there would render forever.
  if (settleRequests(requests, allAddresses) !== requests) {
    setRequests((latest) => settleRequests(latest, allAddresses))
  }

  const isV2 = useFlag('financial_address_v2_tillbook')
  const create = useCreateAddress(createToken, financialAccountId)
  // A counter in a ref gives two requests for the same currency different keys, 0 and then 1,
  // without causing a render.
  const nextKey = useRef(0)
  // Memoized, so that the object passed to screens keeps its identity.
  const onRequestFinancialAddress = useCallback<RequestFinancialAddress>(
    (credentialType, network, funding) => {
      const request = { key: nextKey.current++, currency }
      setRequests((latest) => beginRequest(latest, request))
      const creation = buildAddressCreation({ currency, credentialType, network, funding }, isV2)
      if (!creation) return setRequests((latest) => endRequest(latest, request))
      create(creation).then(
        (answer) => {
          // The clock is read outside the updater, because React may run an updater twice and both
          // runs must give the same deadline.
          const now = Date.now()
          setRequests((latest) => receiveAnswer(latest, request, answer, now))
          // Only a pending address is polled for. The list does not have this one yet.
          if (answer.address?.status === 'active') announceChange()
        },
        (error: unknown) => setRequests((latest) => rejectRequest(latest, request, error)),
      )
    },
    [create, currency, isV2],
  )

  const { pending, outcomes } = requests
  // Calls the latest `stopPolling`: the list query may have changed by the time polling ends.
  const stopPolling = useEffectEvent(() => options.stopPolling())
  useEffect(() => {
    const deadlines = pending.flatMap((request) =>
      request.financialAddressId !== null && request.timeoutAt !== null
        ? { request, timeoutAt: request.timeoutAt }
        : [],
    )
    // This also runs on mount, and while a creation has no answer yet: a request without an
    // address id has nothing to look for in the list.
    if (deadlines.length === 0) return stopPolling()
    startPolling(pollInterval)
    // Each change of `pending` clears the timers and sets them again for the time left: with a
    // deadline at 60000, a rerun at 45000 waits 15000. A deadline that has already passed gives 0
    // and expires at once.
    const timers = deadlines.map(({ request, timeoutAt }) =>
      setTimeout(
        () => setRequests((latest) => expireRequest(latest, request)),
        Math.max(0, timeoutAt - Date.now()),
      ),
    )
    return () => {
      timers.forEach(clearTimeout)
      stopPolling()
    }
  }, [pending, startPolling])

  const outcome = outcomes.get(currency)
  return {
    onRequestFinancialAddress: createToken ? onRequestFinancialAddress : null,
    isRequestingFinancialAddress: pending.some((request) => request.currency === currency),
    requestTimedOut: outcome?.timedOut ?? false,
    requestFailed: outcome?.failed ?? false,
    requestError: outcome?.error,
  }
}

function useCreateAddress(token: CapabilityToken | null | undefined, financialAccountId: string) {
  const [createV1] = useCreateFinancialAddressMutation()
  const [createV2] = useCreateFinancialAddressV2Mutation()
  return useCallback(
    async ({ generation, variables }: AddressCreation) => {
      // The generation comes from the built creation and not from the flag, so the variables match
      // the mutation they are sent to.
      if (generation === 2) {
        const { data, error } = await createV2({ token, variables: { ...variables, financialAccountId } })
        return { address: data?.v2CreateFinancialAddressV2, error }
      }
      const { data, error } = await createV1({ token, variables: { ...variables, financialAccountId } })
      return { address: data?.v2CreateFinancialAddress, error }
    },
    [createV1, createV2, token, financialAccountId],
  )
}
