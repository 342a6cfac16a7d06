/*
 * Drives the addition of one currency to a financial account and hands the current state to a
 * render function. The account is read first, which moves the state from `initializing` to `input`
 * or `initializing-error`; a submit then ends in `confirmation` or `error`. The same state,
 * without `onSubmit`, goes into context so that nested step components can read it.
 */
import { type ReactNode, useRef, useState } from 'react'
import { toError } from '@/analytics/toError'
import { useAnalytics } from '../../core/scopedObservability'
import {
  type AddCurrencyInputState,
  type AddCurrencySharedState,
  AddCurrencyToFinancialAccountStateProvider,
  type SubmitCurrency,
} from './addCurrencySteps'
import { balancesAnalyticsEvents } from './balancesAnalyticsEvents'
import { acceptsCurrencies, buildRequestedCurrencies, getAddableCurrencies } from './currencyRules'
import useV2AddCurrencyToFinancialAccountMutation from './operations/useV2AddCurrencyToFinancialAccountMutation'
import { type AddCurrencyTarget, useAccountAndSupportedCurrencies } from './useAccountAndSupportedCurrencies'

/**
 * `onSubmit` exists in the input state alone, so a caller has to narrow by `type` before it can
 * submit.
 */
export type AddCurrencyToFinancialAccountState =
  | Exclude<AddCurrencySharedState, AddCurrencyInputState>
  | (AddCurrencyInputState & { onSubmit: SubmitCurrency })

type Props = AddCurrencyTarget & { children: (state: AddCurrencyToFinancialAccountState) => ReactNode }

const { events } = balancesAnalyticsEvents.add_currency

/** Adds one of the country's currencies to an account. It submits once: remount it to try again. */
export function AddCurrencyToFinancialAccountHeadless({ children, ...target }: Props) {
  const analytics = useAnalytics()
  // `network-only` asks the server even when the account is cached. The mutation lists the held
  // currencies, so it should not start from an old list.
  const { isLoading, error, account, heldCurrencies, supportedCurrencies, bypassDdaLock } =
    useAccountAndSupportedCurrencies(target, {
      fetchPolicy: 'network-only',
      component: 'AddCurrencyToFinancialAccountHeadless',
    })
  const [addCurrency] = useV2AddCurrencyToFinancialAccountMutation()
  const [state, setState] = useState<AddCurrencySharedState>({ type: 'initializing' })
  const isSubmitted = useRef(false)
  const isUsable = account && acceptsCurrencies(account, bypassDdaLock)

  // Setting state during render makes React render again at once. Both results leave
  // `initializing`, so this runs once, and the input state stays a copy of the account as first
  // read.
  if (state.type === 'initializing' && !isLoading) {
    setState(
      error || !isUsable
        ? { type: 'initializing-error' }
        : {
            type: 'input',
            addableCurrencies: getAddableCurrencies(supportedCurrencies, heldCurrencies),
            availableCurrencies: supportedCurrencies,
            enabledCurrencies: heldCurrencies,
            displayName: account.displayName,
            fundsHoldingStructure: account.storage?.fundsHoldingStructure ?? null,
            fundsUsageType: account.storage?.fundsUsageType ?? null,
            submitting: false,
          },
    )
  }

  // Reads the latest account, not the input state: a currency added since then must not be sent as unwanted.
  async function onSubmit(currency: string) {
    // The lock is a ref because two calls in one tick would both see the same old state. An
    // unsupported currency returns before the lock is set, so it does not use up the single
    // submit. The comparison is case-sensitive.
    if (isSubmitted.current || !isUsable || !supportedCurrencies.includes(currency)) return
    isSubmitted.current = true
    analytics.action(events.submitted)
    setState((latest) => (latest.type === 'input' ? { ...latest, submitting: true } : latest))
    const { token, financialAccountId } = target
    const requestedCurrencies = {
      requested_currencies: buildRequestedCurrencies(supportedCurrencies, heldCurrencies, currency),
    }
    try {
      await addCurrency({
        token,
        variables: { financialAccountId, requestedCurrencies, isTillbookRequest: true },
      })
      analytics.action(events.succeeded)
      setState({ type: 'confirmation', currency, displayName: account.displayName })
    } catch (failure) {
      analytics.action(events.failed)
      // The lock stays set after a failure, so another call of `onSubmit` returns at once.
      setState({ type: 'error', error: toError(failure) })
    }
  }

  return (
    <AddCurrencyToFinancialAccountStateProvider state={state}>
      {/* oxlint-disable-next-line react/refs -- `onSubmit` reads its ref only when it is called. */}
      {children(state.type === 'input' ? { ...state, onSubmit } : state)}
    </AddCurrencyToFinancialAccountStateProvider>
  )
}
