/*
 * Shares the state of the add-currency flow through context with two step components, each of
 * which reduces it to a few statuses for its own render function. The component that runs the flow
 * fills the provider, and the steps read it through a hook. The list step hands a choice on to its
 * caller, while the summary step sends it, using an `onSubmit` it gets as a prop because the
 * shared state leaves that out.
 */
import { createContext, type ReactNode, useContext } from 'react'

export type AddCurrencyInputState = {
  type: 'input'
  addableCurrencies: readonly string[]
  /** All that the business's country supports. */
  availableCurrencies: readonly string[]
  /** Those that the account holds. */
  enabledCurrencies: readonly string[]
  displayName: string | null
  fundsHoldingStructure: string | null
  fundsUsageType: string | null
  submitting: boolean
}

/** What the flow shares with its steps: its state without `onSubmit`. */
export type AddCurrencySharedState =
  | { type: 'initializing' }
  | { type: 'initializing-error' }
  | AddCurrencyInputState
  | { type: 'confirmation'; currency: string; displayName: string | null }
  | { type: 'error'; error: Error }

export type SubmitCurrency = (currency: string) => Promise<void>

/**
 * Null stands for a missing provider. Each real state is an object, so the truthiness check in the
 * hook cannot mistake one for it.
 */
const StateContext = createContext<AddCurrencySharedState | null>(null)

export function AddCurrencyToFinancialAccountStateProvider(props: {
  state: AddCurrencySharedState
  children?: ReactNode
}) {
  return <StateContext value={props.state}>{props.children}</StateContext>
}

export function useAddCurrencyToFinancialAccountState(): AddCurrencySharedState {
  const state = useContext(StateContext)
  if (state) return state
  throw new Error(
    'useAddCurrencyToFinancialAccountState must be used within AddCurrencyToFinancialAccountHeadless',
  )
}

export type AddCurrencyListResult =
  | { status: 'loading' | 'error' | 'unavailable' }
  | { status: 'ready'; addableCurrencies: readonly string[]; onSelectCurrency: (currency: string) => void }

type ListProps = {
  onSelectCurrency: (currency: string) => void
  children: (result: AddCurrencyListResult) => ReactNode
}

/** The step that offers the currencies. */
export function AddCurrencyListHeadless({ onSelectCurrency, children }: ListProps) {
  const state = useAddCurrencyToFinancialAccountState()
  if (state.type === 'initializing') return children({ status: 'loading' })
  if (state.type === 'initializing-error' || state.type === 'error') return children({ status: 'error' })
  // An empty list ends here, and so does a finished flow in `confirmation`, which no longer offers
  // a choice.
  if (state.type !== 'input' || state.addableCurrencies.length === 0)
    return children({ status: 'unavailable' })
  return children({ status: 'ready', addableCurrencies: state.addableCurrencies, onSelectCurrency })
}

export type AddCurrencySummaryResult =
  | { status: 'loading' | 'complete' | 'failure' }
  | ({ status: 'ready'; currency: string; onSubmit: () => void } & Omit<
      AddCurrencyInputState,
      'type' | 'addableCurrencies' | 'availableCurrencies'
    >)

type SummaryProps = {
  currency: string
  onSubmit?: SubmitCurrency
  children: (result: AddCurrencySummaryResult) => ReactNode
}

/** The step that confirms the chosen currency. */
export function AddCurrencySummaryHeadless({ currency, onSubmit, children }: SummaryProps) {
  const state = useAddCurrencyToFinancialAccountState()
  if (state.type === 'initializing') return children({ status: 'loading' })
  if (state.type === 'confirmation') return children({ status: 'complete' })
  // Both error states count as failure, and so does an input state when the caller passed no
  // `onSubmit`. While a request runs the status stays `ready`, with `submitting` set.
  if (state.type !== 'input' || !onSubmit) return children({ status: 'failure' })
  const { displayName, fundsHoldingStructure, fundsUsageType, enabledCurrencies, submitting } = state
  return children({
    status: 'ready',
    currency,
    displayName,
    fundsHoldingStructure,
    fundsUsageType,
    enabledCurrencies,
    submitting,
    // Made for a plain event handler: the promise is dropped and a rejection is swallowed. The
    // result reaches this step through the shared state instead.
    onSubmit: () => void onSubmit(currency).catch(() => {}),
  })
}
