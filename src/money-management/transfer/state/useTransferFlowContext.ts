import { useContext } from 'react'
import { lookUp } from '@/utils/lookUp'
import { useStable } from '@/utils/useStable'
import { type TransferFlow, TransferFlowContext } from './TransferFlowContext'

type WithValue<Amount> = NonNullable<Amount> & { value: number }

type ReadyForReview = TransferFlow & {
  activeFlow: NonNullable<TransferFlow['activeFlow']>
  source: NonNullable<TransferFlow['source']>
  destination: NonNullable<TransferFlow['destination']>
  amount: WithValue<TransferFlow['amount']>
}

type ReadyForConversion = ReadyForReview & {
  fxQuote: NonNullable<TransferFlow['fxQuote']>
  destinationAmount: WithValue<TransferFlow['destinationAmount']>
  currencyConversionFee: NonNullable<TransferFlow['currencyConversionFee']>
}

const getReviewed = <Flow extends ReadyForReview>(flow: Flow) => ({
  activeFlow: flow.activeFlow as Flow['activeFlow'],
  source: flow.source as Flow['source'],
  destination: flow.destination as Flow['destination'],
  amount: flow.amount as Flow['amount'],
  internalNote: flow.internalNote,
  destinationAmount: flow.destinationAmount as Flow['destinationAmount'],
  lastEditedField: flow.lastEditedField,
  fxQuote: flow.fxQuote as Flow['fxQuote'],
  currencyConversionFee: flow.currencyConversionFee as Flow['currencyConversionFee'],
})

const getReview = <Flow extends ReadyForReview>(flow: Flow) => ({
  ...getReviewed(flow),
  merchantCountry: flow.merchantCountry,
  setExpectedArrivalDate: flow.setExpectedArrivalDate,
  setOutboundTransferResult: flow.setOutboundTransferResult,
  setCurrencyConversionResult: flow.setCurrencyConversionResult,
})

/** What each step may read and do. */
const slices = {
  'input:source-selector': (flow: TransferFlow) => ({
    paymentMethods: flow.paymentMethods,
    flows: flow.flows,
    flowFilters: flow.flowFilters,
    source: flow.source,
    setSource: flow.setSource,
    destination: flow.destination,
    setDestination: flow.setDestination,
    disableSelectors: flow.disableSelectors,
  }),
  input: (flow: TransferFlow) => ({
    activeFlow: flow.activeFlow,
    source: flow.source,
    destination: flow.destination,
    amount: flow.amount,
    setAmountValue: flow.setAmountValue,
    destinationAmount: flow.destinationAmount,
    setDestinationAmountValue: flow.setDestinationAmountValue,
    lastEditedField: flow.lastEditedField,
    setLastEditedField: flow.setLastEditedField,
    fxQuote: flow.fxQuote,
    setFxQuote: flow.setFxQuote,
    setCurrencyConversionFee: flow.setCurrencyConversionFee,
    internalNote: flow.internalNote,
    setInternalNote: flow.setInternalNote,
    setIsReviewing: flow.setIsReviewing,
  }),
  review: (flow: ReadyForReview) => getReview(flow),
  confirmation: (flow: ReadyForReview) => ({
    ...getReviewed(flow),
    expectedArrivalDate: flow.expectedArrivalDate,
    outboundTransferResult: flow.outboundTransferResult,
    currencyConversionResult: flow.currencyConversionResult,
  }),
  'review:currency-conversion': (flow: ReadyForConversion) => getReview(flow),
  failure: ({ activeFlow }: TransferFlow) => ({ activeFlow }),
}

export type TransferFlowStep = keyof typeof slices

const hasValue = (amount: TransferFlow['destinationAmount']) => typeof amount?.value === 'number'

const isReadyForReview = ({ activeFlow, source, destination, amount }: TransferFlow) =>
  Boolean(activeFlow && source && destination) && hasValue(amount)

function findProblem(flow: TransferFlow, step: TransferFlowStep): string | undefined {
  if (step === 'review' || step === 'confirmation') {
    return isReadyForReview(flow)
      ? undefined
      : `source, destination, amount and activeFlow must be set in ${step} step`
  }
  if (step !== 'review:currency-conversion') return undefined
  const { fxQuote, destinationAmount, currencyConversionFee } = flow
  return isReadyForReview(flow) && fxQuote && hasValue(destinationAmount) && currencyConversionFee
    ? undefined
    : `source, destination, amount, activeFlow, fxQuote, destinationAmount and currencyConversionFee must be set in ${step} step`
}

/**
 * Whether the earlier steps have been taken. After a reload, or when a link opened the middle of the flow, they have
 * not, and `useTransferFlowContext` would throw.
 */
export const useCanShowTransferStep = (step: TransferFlowStep): boolean =>
  findProblem(useContext(TransferFlowContext), step) === undefined

/** The step's part of the flow. It keeps its identity until something in it changes. */
export function useTransferFlowContext<Step extends TransferFlowStep>(
  step: Step,
): ReturnType<(typeof slices)[Step]> {
  const flow = useContext(TransferFlowContext)
  const getSlice = lookUp<(from: never) => object>(slices, step)
  if (!getSlice) throw new Error(`[TransferFlow] Unhandled step: ${step}`)
  const problem = findProblem(flow, step)
  if (problem) throw new Error(`[TransferFlow] ${problem}`)
  return useStable(getSlice(flow as never)) as ReturnType<(typeof slices)[Step]>
}

/** Undefined until a pair is chosen that some flow serves. */
export const useActiveFlow = (): TransferFlow['activeFlow'] => useContext(TransferFlowContext).activeFlow
