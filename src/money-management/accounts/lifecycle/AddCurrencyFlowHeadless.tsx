/*
 * Runs the adding of a currency as a state machine and passes the current state to a render
 * function. It starts in `initializing`, moves to `input` once the account and the capabilities
 * have loaded, and from there a submit updates the account and then creates the address. The
 * outcome is a confirmation, a plain error, or an address error that can be retried without
 * repeating the update. Each attempt reports one submitted event and then a succeeded or failed
 * one.
 */
import { type ReactNode, useState } from 'react'
import { toError } from '@/analytics/toError'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useAnalytics } from '../../core/scopedObservability'
import type { AddCurrencyInputState, AddCurrencySharedState, SubmitCurrency } from './addCurrencySteps'
import { balancesAnalyticsEvents } from './balancesAnalyticsEvents'
import { acceptsCurrencies, useBypassDdaLock } from './currencyRules'
import useV2RetrieveFinancialAccountCurrenciesQuery from './operations/useV2RetrieveFinancialAccountCurrenciesQuery'
import useV2UpdateFinancialAccountMutation from './operations/useV2UpdateFinancialAccountMutation'
import { useCreateFinancialAccountCapabilities } from './useCreateFinancialAccountCapabilities'
import {
  type FinancialAddressErrorState,
  type RetriableAddressError,
  toAddressErrorState,
  useFinancialAddressStep,
} from './useFinancialAddressStep'

type InputState = Pick<
  AddCurrencyInputState,
  'type' | 'availableCurrencies' | 'enabledCurrencies' | 'submitting'
>
type PlainState = Exclude<AddCurrencySharedState, AddCurrencyInputState>
type State = PlainState | InputState | FinancialAddressErrorState

export type AddCurrencyFlowState =
  PlainState | (InputState & { onSubmit: SubmitCurrency }) | RetriableAddressError

type Props = {
  token: CapabilityToken
  /** The business's id. */
  accountId: string
  financialAccountId: string
  children: (state: AddCurrencyFlowState) => ReactNode
}

/**
 * What was added to the account, kept for the confirmation and for a retry of the address step.
 */
type Addition = { currency: string; displayName: string | null }

const { events } = balancesAnalyticsEvents.add_currency

/** Adds a currency that the business has the capability for, then creates its address. */
export function AddCurrencyFlowHeadless({ token, accountId, financialAccountId, children }: Props) {
  const analytics = useAnalytics()
  const bypassDdaLock = useBypassDdaLock()
  // Goes to the network even if the account is cached, because the submit builds its list from the
  // currencies read here.
  const { data, loading, error } = useV2RetrieveFinancialAccountCurrenciesQuery({
    token,
    variables: { id: financialAccountId },
    fetchPolicy: 'network-only',
    component: 'AddCurrencyFlowHeadless',
  })
  const capabilities = useCreateFinancialAccountCapabilities({ accountId })
  const [updateAccount] = useV2UpdateFinancialAccountMutation()
  const createAddress = useFinancialAddressStep(token, capabilities.shouldCreateFinancialAddress)
  const [state, setState] = useState<State>({ type: 'initializing' })
  const [addition, setAddition] = useState<Addition>()
  const account = data?.v2RetrieveFinancialAccount
  const enabledCurrencies = account?.storage?.holdsCurrencies ?? []
  const isUsable = account && acceptsCurrencies(account, bypassDdaLock)

  // Sets state during render, which React allows for the component's own state. The check for
  // `initializing` ends the loop, as both branches that set state leave that type. A failed or
  // unusable account is reported without waiting for the capabilities; otherwise nothing is set
  // until they have loaded.
  if (state.type === 'initializing' && !loading) {
    if (error || !isUsable || capabilities.error) setState({ type: 'initializing-error' })
    else if (!capabilities.loading) {
      setState({
        type: 'input',
        availableCurrencies: capabilities.currencies,
        enabledCurrencies,
        submitting: false,
      })
    }
  }

  function begin() {
    analytics.action(events.submitted)
    // Only states that have a `submitting` field are changed; others stay as they are.
    setState((latest) => ('submitting' in latest ? { ...latest, submitting: true } : latest))
  }

  function end(outcome: State) {
    // Any outcome other than a confirmation counts as failed, an address error included, even
    // though the currency itself was added by then.
    analytics.action(outcome.type === 'confirmation' ? events.succeeded : events.failed)
    setState(outcome)
  }

  // Shared by the first submit and the retry. A failure becomes a state here, so callers need no
  // handling of their own.
  const complete = (added: Addition) =>
    createAddress(financialAccountId, added.currency).then(
      () => end({ type: 'confirmation', ...added }),
      (failure: unknown) => end(toAddressErrorState(toError(failure))),
    )

  async function onSubmit(currency: string) {
    if (!isUsable) return
    begin()
    // The update lists the held currencies along with the new one: an account with usd that adds
    // eur sends both, each as requested.
    const requestedCurrencies = [...enabledCurrencies, currency].map((one) => ({
      currency: one,
      requested: true,
    }))
    try {
      await updateAccount({ token, variables: { id: financialAccountId, requestedCurrencies } })
    } catch (failure) {
      // Returns before the address step, since there is no added currency to create an address
      // for.
      return end({ type: 'error', error: toError(failure) })
    }
    const added = { currency, displayName: account.displayName }
    // Stored before the address is attempted, so that a retry finds it if that step fails.
    setAddition(added)
    await complete(added)
  }

  async function retryFinancialAddress() {
    // Nothing can be retried until an update has succeeded.
    if (!addition) return
    begin()
    await complete(addition)
  }

  // The callbacks are attached on each render and not kept in state, so they work with the latest
  // account and addition.
  if (state.type === 'input') return children({ ...state, onSubmit })
  if (state.type === 'financial-address-error') return children({ ...state, retryFinancialAddress })
  return children(state)
}
