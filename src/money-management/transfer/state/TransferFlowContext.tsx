import { createContext, type ReactNode, useMemo, useState } from 'react'
import type { FxQuote } from '../../currencyConversion/price/FxQuote'
import type { OutboundMoneyResult } from '../../sendMoney/OutboundMoneyResult'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import { getSelectedProviders } from '../flows/selectFlows'
import type { TransferFlowDefinition } from '../flows/TransferFlowDefinition'

type Maybe<Value> = Value | null | undefined

/** In minor units. */
export type EnteredAmount = { value: Maybe<number>; currency: string }

/** How the entry point preselects or narrows the endpoints. */
export type TransferFlowFilters = {
  sourceId?: string
  sourceType?: string
  sourceGroupKey?: string
  destinationId?: string
  destinationType?: string
  destinationGroupKey?: string
}

/** What a conversion costs, in minor units of its source currency. */
export type CurrencyConversionFee = {
  /** With its tax. */
  fee: number
  feeWithoutTax: number
  taxAmount?: { value: number; currency: string }
}

export type CurrencyConversionResult = {
  sourceAmount: number
  sourceCurrency: string
  destinationAmount: number
  destinationCurrency: string
  /** In epoch seconds. */
  destinationAvailableOn: number | null
  state: string | null
}

type TransferFlowState = {
  source: Maybe<TransferEndpoint>
  destination: Maybe<TransferEndpoint>
  amountValue: Maybe<number>
  destinationAmountValue: Maybe<number>
  /** Which of a conversion's two amounts the user typed. */
  lastEditedField: 'source' | 'destination'
  fxQuote: Maybe<FxQuote>
  currencyConversionFee: Maybe<CurrencyConversionFee>
  currencyConversionResult: Maybe<CurrencyConversionResult>
  internalNote: Maybe<string>
  /** A time in ISO 8601. */
  expectedArrivalDate: Maybe<string>
  outboundTransferResult: Maybe<OutboundMoneyResult>
}

type Setters = {
  [Field in keyof TransferFlowState as `set${Capitalize<Field>}`]: (value: TransferFlowState[Field]) => void
}

export type TransferFlow = Omit<TransferFlowState, 'amountValue' | 'destinationAmountValue'> &
  Setters & {
    /** The ways to move money that are on offer. */
    flows: readonly TransferFlowDefinition[]
    /** The one that serves the chosen pair. */
    activeFlow: Maybe<TransferFlowDefinition>
    /** Every endpoint, sources and destinations together. */
    paymentMethods: readonly TransferEndpoint[]
    flowFilters: TransferFlowFilters
    merchantCountry: Maybe<string>
    disableSelectors?: boolean
    amount: EnteredAmount
    /** For conversions. */
    destinationAmount: Maybe<EnteredAmount>
    /**
     * Call it with true on "Continue", and with false when the input is shown again. In between the input stays mounted
     * beneath the review: what it sets is ignored, and the active flow is kept even if a refresh withdraws it.
     */
    setIsReviewing: (isReviewing: boolean) => void
  }

const blankAmounts = {
  amountValue: null,
  destinationAmountValue: null,
  lastEditedField: 'source',
  fxQuote: null,
  currencyConversionFee: null,
} as const

const blank: TransferFlowState = {
  source: null,
  destination: null,
  ...blankAmounts,
  currencyConversionResult: null,
  internalNote: null,
  expectedArrivalDate: null,
  outboundTransferResult: null,
}

const ignore = () => {}

const inputSettersWhileReviewing = {
  setSource: ignore,
  setDestination: ignore,
  setAmountValue: ignore,
  setDestinationAmountValue: ignore,
  setLastEditedField: ignore,
  setFxQuote: ignore,
  setCurrencyConversionFee: ignore,
  setInternalNote: ignore,
}

/** What a flow is without a provider. */
export const emptyTransferFlow: TransferFlow = {
  ...blank,
  flows: [],
  activeFlow: null,
  paymentMethods: [],
  flowFilters: {},
  merchantCountry: null,
  amount: { value: null, currency: '' },
  destinationAmount: null,
  ...inputSettersWhileReviewing,
  setCurrencyConversionResult: ignore,
  setExpectedArrivalDate: ignore,
  setOutboundTransferResult: ignore,
  setIsReviewing: ignore,
}

export const TransferFlowContext = createContext(emptyTransferFlow)

type ProviderProps = {
  providers: readonly TransferFlowDefinition[]
  paymentMethods: readonly TransferEndpoint[]
  flowFilters?: TransferFlowFilters
  merchantCountry: Maybe<string>
  /** The amount's currency while there is no source. */
  defaultCurrency: string
  disableSelectors?: boolean
  children: ReactNode
}

const noFilters: TransferFlowFilters = {}

/** Holds what the steps of a transfer share, for as long as the flow is open. */
export function TransferFlowProvider({ children, ...options }: ProviderProps) {
  return <TransferFlowContext value={useTransferFlow(options)}>{children}</TransferFlowContext>
}

function useTransferFlow({
  providers: flows,
  paymentMethods,
  flowFilters = noFilters,
  merchantCountry,
  defaultCurrency,
  disableSelectors,
}: Omit<ProviderProps, 'children'>): TransferFlow {
  const [state, setState] = useState(blank)
  const [reviewedFlow, setReviewedFlow] = useState<TransferFlowDefinition | null>(null)
  const isReviewing = reviewedFlow !== null
  const setters = useMemo(() => createSetters(setState, defaultCurrency), [defaultCurrency])

  // The list is refreshed while the flow is open, so take the balance from there.
  const find = (chosen: Maybe<TransferEndpoint>) =>
    chosen && paymentMethods.find(({ id }) => id === chosen.id)
  const source = find(state.source)
  const destination = find(state.destination)
  const activeFlow = reviewedFlow ?? getSelectedProviders(flows, source, destination)[0]

  const { amountValue, destinationAmountValue, ...others } = state
  const value: TransferFlow = {
    ...others,
    ...setters,
    ...(isReviewing && inputSettersWhileReviewing),
    // An account that a failed refresh took off the list stays chosen, but no flow accepts it.
    source: source ?? state.source,
    destination: destination ?? state.destination,
    flows,
    activeFlow,
    paymentMethods,
    flowFilters,
    merchantCountry,
    disableSelectors,
    amount: { value: amountValue, currency: state.source?.currency || defaultCurrency },
    destinationAmount: { value: destinationAmountValue, currency: state.destination?.currency ?? '' },
    setIsReviewing: (isNowReviewing) => setReviewedFlow(isNowReviewing ? (activeFlow ?? null) : null),
  }
  return value
}

function createSetters(
  setState: (update: (state: TransferFlowState) => TransferFlowState) => void,
  defaultCurrency: string,
): Setters {
  const setter =
    <Field extends keyof TransferFlowState>(field: Field) =>
    (value: TransferFlowState[Field]) =>
      setState((state) => (Object.is(state[field], value) ? state : { ...state, [field]: value }))
  return {
    setSource: (source) =>
      setState((state) => {
        const [before, after] = [state.source, source].map((one) => one?.currency || defaultCurrency)
        // Otherwise 100.00 dollars would become 10,000 yen.
        return { ...state, ...(before !== after && blankAmounts), source }
      }),
    setDestination: setter('destination'),
    setAmountValue: setter('amountValue'),
    setDestinationAmountValue: setter('destinationAmountValue'),
    setLastEditedField: setter('lastEditedField'),
    setFxQuote: setter('fxQuote'),
    setCurrencyConversionFee: setter('currencyConversionFee'),
    setCurrencyConversionResult: setter('currencyConversionResult'),
    setInternalNote: setter('internalNote'),
    setExpectedArrivalDate: setter('expectedArrivalDate'),
    setOutboundTransferResult: setter('outboundTransferResult'),
  }
}
