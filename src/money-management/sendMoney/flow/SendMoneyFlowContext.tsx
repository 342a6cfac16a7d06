import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import { lookUp } from '@/utils/lookUp'
import { useStable } from '@/utils/useStable'
import type { RecipientSummary } from '../../recipients/RecipientSummary'
import type { OutboundMoneyResult } from '../OutboundMoneyResult'
import type { PayoutDetails } from './PayoutDetails'

export type SendMoneyFlowStep =
  | 'router'
  | 'select-recipient'
  | 'create-recipient'
  | 'kyc-collection'
  | 'payout-details'
  | 'review'
  | 'result'
  | 'cancel-payout'

export type SendMoneyFlowState = {
  /** Whether the flow was opened for one recipient. */
  flowType: 'fixed-recipient' | 'selectable-recipient'
  recipientId: string | null
  payoutDetails: PayoutDetails | null
  outboundPaymentResult: OutboundMoneyResult | null
  /** Why the payout could not be sent. */
  error: unknown
}

type Flow = ReturnType<typeof useFlow>

const SendMoneyFlowContext = createContext<Flow | null>(null)

type ProviderProps = {
  /** Read once. */
  initialRecipient?: Pick<RecipientSummary, 'id'>
  /** The source account that the payout-details step preselects. */
  initialFinancialAccountId?: string
  children: ReactNode
}

/** Holds what the steps of sending money share, for as long as the flow is open. */
export function SendMoneyFlowProvider({ children, ...options }: ProviderProps) {
  return <SendMoneyFlowContext value={useFlow(options)}>{children}</SendMoneyFlowContext>
}

const nothingSent = { outboundPaymentResult: null, error: null }

function useFlow({ initialRecipient, initialFinancialAccountId }: Omit<ProviderProps, 'children'>) {
  const [state, setState] = useState<SendMoneyFlowState>(() => ({
    flowType: initialRecipient ? 'fixed-recipient' : 'selectable-recipient',
    recipientId: initialRecipient?.id ?? null,
    payoutDetails: null,
    ...nothingSent,
  }))
  const actions = useMemo(() => {
    const change = (changes: Partial<SendMoneyFlowState>) =>
      setState((current) => ({ ...current, ...changes }))
    return {
      /** Also drops what was entered for an earlier recipient. */
      setRecipient: ({ id }: Pick<RecipientSummary, 'id'>) =>
        change({ recipientId: id, payoutDetails: null, ...nothingSent }),
      setPayoutDetails: (payoutDetails: PayoutDetails) => change({ payoutDetails }),
      setPayoutSuccess: (result: OutboundMoneyResult) =>
        change({ outboundPaymentResult: result, error: null }),
      setPayoutError: (error: unknown) => change({ error, outboundPaymentResult: null }),
    }
  }, [])
  return { ...state, initialFinancialAccountId, ...actions }
}

/** What has to be known before a step can be shown, in the order in which it is checked. */
const prerequisites = {
  router: [],
  'select-recipient': [],
  'create-recipient': [],
  'kyc-collection': ['recipientId'],
  'payout-details': ['recipientId'],
  review: ['recipientId', 'payoutDetails'],
  result: ['payoutDetails', 'recipientId'],
  'cancel-payout': ['recipientId', 'outboundPaymentResult'],
} as const satisfies Record<SendMoneyFlowStep, readonly (keyof SendMoneyFlowState)[]>

type Prerequisite<Step extends SendMoneyFlowStep> = (typeof prerequisites)[Step][number]
type FlowAt<Step extends SendMoneyFlowStep> = Flow & {
  [Field in Prerequisite<Step>]: NonNullable<Flow[Field]>
}

/** What each step may read and do. */
const slices = {
  router: ({ recipientId, flowType }) => ({ recipientId, flowType }),
  'select-recipient': ({ setRecipient }) => ({ setRecipient }),
  'create-recipient': ({ setRecipient }) => ({ setRecipient }),
  'kyc-collection': ({ recipientId, flowType }) => ({ recipientId, flowType }),
  'payout-details': (flow: FlowAt<'payout-details'>) => ({
    recipientId: flow.recipientId,
    payoutDetails: flow.payoutDetails,
    setPayoutDetails: flow.setPayoutDetails,
    flowType: flow.flowType,
    initialFinancialAccountId: flow.initialFinancialAccountId,
  }),
  review: (flow: FlowAt<'review'>) => ({
    recipientId: flow.recipientId,
    payoutDetails: flow.payoutDetails,
    setPayoutDetails: flow.setPayoutDetails,
    setPayoutSuccess: flow.setPayoutSuccess,
    setPayoutError: flow.setPayoutError,
  }),
  result: (flow: FlowAt<'result'>) => ({
    outboundPaymentResult: flow.outboundPaymentResult,
    error: flow.error,
    payoutDetails: flow.payoutDetails,
    recipientId: flow.recipientId,
    flowType: flow.flowType,
  }),
  'cancel-payout': ({ outboundPaymentResult, recipientId }) => ({ outboundPaymentResult, recipientId }),
} satisfies { [Step in SendMoneyFlowStep]: (flow: FlowAt<Step>) => object }

const findMissing = (flow: Flow, step: SendMoneyFlowStep) =>
  lookUp<readonly (keyof SendMoneyFlowState)[]>(prerequisites, step)?.find((field) => !flow[field])

function useFlowContext(): Flow {
  const flow = useContext(SendMoneyFlowContext)
  if (!flow) throw new Error('[useSendMoneyFlowContext] must be used within SendMoneyFlowProvider')
  return flow
}

/** A browser's Back or Forward can lead here from the result, and the same details would be paid a second time. */
const stepsBeforeSending: readonly SendMoneyFlowStep[] = ['payout-details', 'review']

/**
 * Whether the earlier steps have been taken. After a reload, or when a link opened the middle of the flow, they have
 * not, and `useSendMoneyFlowContext` would throw.
 */
export function useCanShowSendMoneyStep(step: SendMoneyFlowStep): boolean {
  const flow = useFlowContext()
  const isSent = flow.outboundPaymentResult !== null && stepsBeforeSending.includes(step)
  return !isSent && findMissing(flow, step) === undefined
}

/** The step's part of the flow. It keeps its identity until something in it changes. */
export function useSendMoneyFlowContext<Step extends SendMoneyFlowStep>(
  step: Step,
): ReturnType<(typeof slices)[Step]> {
  const flow = useFlowContext()
  const getSlice = lookUp<(from: never) => object>(slices, step)
  if (!getSlice) throw new Error(`[SendMoneyFlow] Unhandled step: ${step}`)
  const missing = findMissing(flow, step)
  if (missing) throw new Error(`[SendMoneyFlow] ${missing} is null on ${step} step`)
  return useStable(getSlice(flow as never)) as ReturnType<(typeof slices)[Step]>
}
