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
  /** Why the server refused the transfer. */
  refusal: unknown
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
     * Call it with true on "Continue", and with false when the input is shown again. In between the later steps read
     * what was chosen then: the input stays mounted beneath them, and its quote or fee may still change.
     */
    setIsReviewing: (isReviewing: boolean) => void
    reviewed?: ReviewedTransfer | null
  }

/** What the steps after the input show and send. */
export const reviewedFields = [
  'activeFlow',
  'source',
  'destination',
  'amount',
  'internalNote',
  'destinationAmount',
  'lastEditedField',
  'fxQuote',
  'currencyConversionFee',
] as const satisfies readonly (keyof TransferFlow)[]

export type ReviewedTransfer = Pick<TransferFlow, (typeof reviewedFields)[number]>

export const pick = <Item, Name extends keyof Item>(item: Item, names: readonly Name[]): Pick<Item, Name> =>
  Object.fromEntries(names.map((name) => [name, item[name]])) as Pick<Item, Name>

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
  refusal: null,
}

const receivedAmountOfNone = { destinationAmountValue: null, lastEditedField: 'source' } as const

const ignore = () => {}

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
  setSource: ignore,
  setDestination: ignore,
  setAmountValue: ignore,
  setDestinationAmountValue: ignore,
  setLastEditedField: ignore,
  setFxQuote: ignore,
  setCurrencyConversionFee: ignore,
  setInternalNote: ignore,
  setCurrencyConversionResult: ignore,
  setExpectedArrivalDate: ignore,
  setOutboundTransferResult: ignore,
  setRefusal: ignore,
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
  const [isReviewing, setIsReviewing] = useState(false)
  const [reviewed, setReviewed] = useState<ReviewedTransfer | null>(null)
  // Memoized: effects depend on the setters.
  const setters = useMemo(() => createSetters(setState, defaultCurrency), [defaultCurrency])

  // The list is refreshed while the flow is open, so take the balance from there.
  const find = (chosen: Maybe<TransferEndpoint>) =>
    chosen && paymentMethods.find(({ id }) => id === chosen.id)
  const source = find(state.source)
  const destination = find(state.destination)

  const { amountValue, destinationAmountValue, ...others } = state
  const flow: TransferFlow = {
    ...others,
    ...setters,
    // An account that a failed refresh took off the list stays chosen, but no flow accepts it.
    source: source ?? state.source,
    destination: destination ?? state.destination,
    flows,
    // A refresh can withdraw the flow while its money moves.
    activeFlow: reviewed ? reviewed.activeFlow : getSelectedProviders(flows, source, destination)[0],
    paymentMethods,
    flowFilters,
    merchantCountry,
    disableSelectors,
    amount: { value: amountValue, currency: state.source?.currency || defaultCurrency },
    destinationAmount: { value: destinationAmountValue, currency: state.destination?.currency ?? '' },
    setIsReviewing,
    reviewed,
  }
  // Taken during render, when everything that was set on "Continue" has arrived.
  if (isReviewing !== Boolean(reviewed)) setReviewed(isReviewing ? pick(flow, reviewedFields) : null)
  return flow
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
    setDestination: (destination) =>
      setState((state) => ({
        ...state,
        // The amount to receive was in the old currency. What it takes from the source still holds.
        ...(state.destination?.currency !== destination?.currency && receivedAmountOfNone),
        destination,
      })),
    setAmountValue: setter('amountValue'),
    setDestinationAmountValue: setter('destinationAmountValue'),
    setLastEditedField: setter('lastEditedField'),
    setFxQuote: setter('fxQuote'),
    setCurrencyConversionFee: setter('currencyConversionFee'),
    setCurrencyConversionResult: setter('currencyConversionResult'),
    setInternalNote: setter('internalNote'),
    setExpectedArrivalDate: setter('expectedArrivalDate'),
    setOutboundTransferResult: setter('outboundTransferResult'),
    setRefusal: setter('refusal'),
  }
}
