/*
 * Creates a storage account in one currency and takes it through to its financial address,
 * reporting each stage to a render function. Once the capabilities are loaded the flow accepts
 * input. A submit creates the account, and one that is not yet `open` is polled until it is. Both
 * paths then meet in `complete`, which runs the address step. The created account is kept in
 * state, so a failed address can be tried again without making a second account.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { toError } from '@/analytics/toError'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useLatest } from '@/utils/useLatest'
import { useAnalytics } from '../../core/scopedObservability'
import { balancesAnalyticsEvents } from './balancesAnalyticsEvents'
import useV2CreateFinancialAccountMutation from './operations/useV2CreateFinancialAccountMutation'
import useV2RetrieveFinancialAccountStatusLazyQuery from './operations/useV2RetrieveFinancialAccountStatusLazyQuery'
import { useCreateFinancialAccountCapabilities } from './useCreateFinancialAccountCapabilities'
import {
  type FinancialAddressErrorState,
  type RetriableAddressError,
  toAddressErrorState,
  useFinancialAddressStep,
} from './useFinancialAddressStep'

type InputState = { type: 'input'; availableCurrencies: string[]; submitting: boolean }

type PlainState =
  | { type: 'initializing' }
  | { type: 'initializing-error' }
  | { type: 'confirmation'; financialAccountName: string }
  | { type: 'financial-account-error'; error: Error }

type State = PlainState | InputState | FinancialAddressErrorState

export type CreateFinancialAccountFlowState =
  | PlainState
  | (InputState & { onSubmit: (displayName: string, currency: string) => Promise<void> })
  | RetriableAddressError

type Props = {
  token: CapabilityToken
  /** The business's id. */
  accountId: string
  children: (state: CreateFinancialAccountFlowState) => ReactNode
}

type Creation = { financialAccountId: string; currency: string; displayName: string }

const { events } = balancesAnalyticsEvents.create_financial_account

/** Creates a storage account with one currency, waits until it is open, and creates its address. */
export function CreateFinancialAccountFlowHeadless({ token, accountId, children }: Props) {
  const analytics = useAnalytics()
  const capabilities = useCreateFinancialAccountCapabilities({ accountId })
  const [createAccount] = useV2CreateFinancialAccountMutation()
  const createAddress = useFinancialAddressStep(token, capabilities.shouldCreateFinancialAddress)
  const [state, setState] = useState<State>({ type: 'initializing' })
  const [creation, setCreation] = useState<Creation>()
  // Setting this id starts the polling; clearing it stops the polling.
  const [polledAccountId, setPolledAccountId] = useState<string>()

  if (state.type === 'initializing' && !capabilities.loading) {
    setState(
      capabilities.error
        ? { type: 'initializing-error' }
        : { type: 'input', availableCurrencies: capabilities.currencies, submitting: false },
    )
  }

  function begin() {
    analytics.action(events.submitted)
    // A state without a `submitting` field is left as it is, so this needs no list of the state
    // types that can submit.
    setState((latest) => ('submitting' in latest ? { ...latest, submitting: true } : latest))
  }

  function end(outcome: State) {
    analytics.action(outcome.type === 'confirmation' ? events.succeeded : events.failed)
    setState(outcome)
  }

  // A rejected address step becomes a state here, so callers can await or drop the promise without
  // a catch of their own.
  const complete = ({ financialAccountId, currency, displayName }: Creation) =>
    createAddress(financialAccountId, currency).then(
      () => end({ type: 'confirmation', financialAccountName: displayName }),
      (error: unknown) => end(toAddressErrorState(toError(error))),
    )

  // The id is cleared first, so a later submit can start a new round of polling. `creation` is set
  // before the id in `onSubmit`, so it is present by the time the polling ends.
  useStatusPolling(token, polledAccountId, (failure) => {
    setPolledAccountId(undefined)
    if (failure) end(toAddressErrorState(failure))
    else if (creation) void complete(creation)
  })

  async function create(displayName: string, currency: string) {
    // An empty display name is left out of the variables altogether, because spreading an empty
    // string adds no field.
    const { data } = await createAccount({
      token,
      variables: {
        ...(displayName && { display_name: displayName }),
        type: 'storage',
        storage: { holds_currencies: [currency] },
      },
    })
    // A response without an id is treated like a failed request: the throw reaches the catch in
    // `onSubmit`.
    if (!data?.v2CreateFinancialAccountV2?.id) throw new Error('Financial account creation failed')
    return data.v2CreateFinancialAccountV2
  }

  async function onSubmit(displayName: string, currency: string) {
    begin()
    // `end` returns nothing, so after a failure `account` is undefined and the next line leaves
    // the function.
    const account = await create(displayName, currency).catch((error: unknown) =>
      end({ type: 'financial-account-error', error: toError(error) }),
    )
    if (!account) return
    const created = { financialAccountId: account.id, currency, displayName }
    setCreation(created)
    if (account.status === 'open') await complete(created)
    else setPolledAccountId(account.id)
  }

  async function retryFinancialAddress() {
    if (!creation) return
    begin()
    await complete(creation)
  }

  if (state.type === 'input') return children({ ...state, onSubmit })
  if (state.type === 'financial-address-error') return children({ ...state, retryFinancialAddress })
  return children(state)
}

/**
 * The first request goes out after 1.5 seconds, not at once. With a limit of 10 seconds that makes
 * at most six, at 1.5, 3, 4.5, 6, 7.5 and 9 seconds.
 */
const POLL_INTERVAL_MS = 1500
const POLL_LIMIT_MS = 10_000

/** Calls `onEnd` once: without an error when the account is open. Requests may overlap, and a failed one is ignored. */
function useStatusPolling(token: CapabilityToken, id: string | undefined, onEnd: (failure?: Error) => void) {
  const [readStatus] = useV2RetrieveFinancialAccountStatusLazyQuery({
    component: 'CreateFinancialAccountFlowHeadless',
  })
  // The caller passes a new callback on each render. Reading it through a ref keeps it out of the
  // effect's dependencies, where it would restart the interval and the time limit every time.
  const latest = useLatest({ token, readStatus, onEnd })
  useEffect(() => {
    if (!id) return undefined
    let isPolling = true
    const stop = () => {
      isPolling = false
      clearInterval(interval)
      clearTimeout(limit)
    }
    // Clearing the timers does not recall requests already sent. If answers take 4 seconds, those
    // sent at 1.5, 3 and 4.5 seconds are all under way when the first answer arrives at 5.5; the
    // flag makes the later two do nothing.
    const end = (failure?: Error) => {
      if (!isPolling) return
      stop()
      latest.current.onEnd(failure)
    }
    const poll = async () => {
      const now = latest.current
      const { data, error } = await now.readStatus({ token: now.token, variables: { id } })
      // A failed read, or a status other than `open` and `closed`, changes nothing: the next tick
      // asks again until the limit ends the wait.
      const status = error ? undefined : data?.v2RetrieveFinancialAccount?.status
      if (status === 'open') end()
      if (status === 'closed') end(new Error('Financial account was closed'))
    }
    const interval = setInterval(() => void poll().catch(() => {}), POLL_INTERVAL_MS)
    const limit = setTimeout(
      () => end(new Error('Financial account did not become active in time')),
      POLL_LIMIT_MS,
    )
    // Runs on unmount and when the id changes, so `onEnd` is not called for an account that is no
    // longer followed.
    return stop
  }, [id, latest])
}
