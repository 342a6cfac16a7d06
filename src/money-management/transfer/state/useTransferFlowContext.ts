/*
 * Gives each step of a transfer the part of the shared flow that it may use, and throws when the
 * choices it depends on are missing. A call reads the context, lays the values taken on "Continue"
 * over it for steps after the input, checks them, and picks the step's fields. The return type
 * follows the step, so a review gets its endpoints and active flow without null.
 * useCanShowTransferStep makes the same check without throwing, so it can be asked first.
 */
import { useContext } from 'react'
import { lookUp } from '@/utils/lookUp'
import { useStable } from '@/utils/useStable'
import { pick, reviewedFields, type TransferFlow, TransferFlowContext } from './TransferFlowContext'

/**
 * The setters let a review record its outcome: the confirmation step reads the arrival date and
 * the results, and the failure step reads the refusal.
 */
const reviewFields = [
  ...reviewedFields,
  'merchantCountry',
  'setExpectedArrivalDate',
  'setOutboundTransferResult',
  'setRefusal',
  'setCurrencyConversionResult',
] as const

/** What each step may read and do. */
const fieldsOfSteps = {
  'input:source-selector': [
    'paymentMethods',
    'flows',
    'flowFilters',
    'source',
    'setSource',
    'destination',
    'setDestination',
    'disableSelectors',
  ],
  input: [
    'activeFlow',
    'source',
    'destination',
    'amount',
    'setAmountValue',
    'destinationAmount',
    'setDestinationAmountValue',
    'lastEditedField',
    'setLastEditedField',
    'fxQuote',
    'setFxQuote',
    'setCurrencyConversionFee',
    'internalNote',
    'setInternalNote',
    'setIsReviewing',
  ],
  review: reviewFields,
  confirmation: [
    ...reviewedFields,
    'expectedArrivalDate',
    'outboundTransferResult',
    'currencyConversionResult',
  ],
  'review:currency-conversion': reviewFields,
  failure: ['activeFlow', 'refusal'],
} as const satisfies Record<string, readonly (keyof TransferFlow)[]>

export type TransferFlowStep = keyof typeof fieldsOfSteps

type Present<Fields extends keyof TransferFlow> = { [Field in Fields]: NonNullable<TransferFlow[Field]> }
/**
 * Present can't express this: the amount object exists even while nothing is entered, so it is the
 * value inside that must be narrowed.
 */
type WithValue<Fields extends 'amount' | 'destinationAmount'> = {
  [Field in Fields]: { value: number; currency: string }
}

type ReadyForReview = TransferFlow & Present<'activeFlow' | 'source' | 'destination'> & WithValue<'amount'>
type ReadyForConversion = ReadyForReview &
  Present<'fxQuote' | 'currencyConversionFee'> &
  WithValue<'destinationAmount'>

/**
 * Promises in types what findProblem checks at run time. Change the two together, or a step may
 * get null where its type rules it out.
 */
type FlowAt<Step extends TransferFlowStep> = Step extends 'review:currency-conversion'
  ? ReadyForConversion
  : Step extends 'review' | 'confirmation'
    ? ReadyForReview
    : TransferFlow

/**
 * 0 counts as entered; null, undefined and an absent amount do not.
 */
const hasValue = (amount: TransferFlow['destinationAmount']) => typeof amount?.value === 'number'

/**
 * Returns the text of what is missing, or undefined if the step can be shown. The input steps and
 * the failure step have no requirements, so they pass even on an empty flow.
 */
function findProblem(flow: TransferFlow, step: string): string | undefined {
  const { activeFlow, source, destination, fxQuote, currencyConversionFee } = flow
  const isReady = activeFlow && source && destination && hasValue(flow.amount)
  if (step === 'review' || step === 'confirmation') {
    if (!isReady) return `source, destination, amount and activeFlow must be set in ${step} step`
  } else if (step === 'review:currency-conversion') {
    if (!isReady || !fxQuote || !hasValue(flow.destinationAmount) || !currencyConversionFee)
      return `source, destination, amount, activeFlow, fxQuote, destinationAmount and currencyConversionFee must be set in ${step} step`
  }
  return undefined
}

function useFlowAt(step: string): TransferFlow {
  const flow = useContext(TransferFlowContext)
  // With 500 reviewed and 900 typed since, the input reads 900 and a later step 500. Before
  // "Continue" there are no reviewed values, and spreading null adds nothing, so later steps read
  // the live flow.
  return step.startsWith('input') ? flow : { ...flow, ...flow.reviewed }
}

/**
 * Whether the earlier steps have been taken. After a reload, or when a link opened the middle of the flow, they have
 * not, and `useTransferFlowContext` would throw.
 */
export const useCanShowTransferStep = (step: TransferFlowStep): boolean =>
  findProblem(useFlowAt(step), step) === undefined

/** The step's part of the flow. It keeps its identity until something in it changes. */
export function useTransferFlowContext<Step extends TransferFlowStep>(
  step: Step,
): Pick<FlowAt<Step>, (typeof fieldsOfSteps)[Step][number]> {
  const flow = useFlowAt(step)
  const fields = lookUp<readonly (keyof TransferFlow)[]>(fieldsOfSteps, step)
  // This has to come before findProblem, which finds nothing wrong with a step it doesn't know.
  if (!fields) throw new Error(`[TransferFlow] Unhandled step: ${step}`)
  const problem = findProblem(flow, step)
  if (problem) throw new Error(`[TransferFlow] ${problem}`)
  // The compiler can't connect the check above with the type that FlowAt promises, hence the cast.
  return useStable(pick(flow, fields)) as never
}

/** Undefined until a pair is chosen that some flow serves. */
export const useActiveFlow = (): TransferFlow['activeFlow'] => useContext(TransferFlowContext).activeFlow
