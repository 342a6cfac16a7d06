/*
 * Sends the reviewed transfer and records what came of it, leaving the page to a render function.
 * A submit runs through useSubmission, which is given the functions that send the request, read
 * the money's status and handle the outcome. The kind of flow decides which token must be there,
 * and the request's operation which of three mutations runs. Results and refusals are written to
 * the shared flow before onSuccess or onError is called, because the confirmation and failure
 * steps read them from there.
 */
import type { MutationOutcome } from '@wisp/data/classic/operationTypes'
import { toApolloError } from '@wisp/data/errors'
import { message, useIntl } from '@wisp/intl'
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { isMissingResult } from '../../core/missingResult'
import { useAnalytics, useMetrics, useReports } from '../../core/scopedObservability'
import type { OutboundMoneyResult } from '../../sendMoney/OutboundMoneyResult'
import { type SubmissionApprovalModal, useSubmission } from '../../submission/useSubmission'
import type { TransferFlowKind } from '../flows/TransferFlowDefinition'
import { transferMoneyFlowAnalyticsEvents, transferMoneyFlowMetricsEvents } from '../state/transferEvents'
import { useTransferFlowContext } from '../state/useTransferFlowContext'
import { getTransferRequest, type ReviewedTransferFlow, type TransferRequest } from './transferRequest'
import useCreateOutboundTransferMutation from './useCreateOutboundTransferMutation'
import type { CreateOutboundTransferMutation } from './useCreateOutboundTransferMutation.generated'
import useCreateV1PayoutMutation from './useCreateV1PayoutMutation'
import type { CreateV1PayoutMutation } from './useCreateV1PayoutMutation.generated'
import useCreateV2V1TopupMutation from './useCreateV2V1TopupMutation'
import type { CreateV2V1TopupMutation } from './useCreateV2V1TopupMutation.generated'
import { useErrorBoundary } from './useErrorBoundary'

type Token = CapabilityToken | null | undefined

/** Each with the right to the operation that serves the kind. */
type Tokens = {
  v2TransferToken: Token
  v1V2BalanceTransferToken: Token
  v2V1BalanceTransferToken: Token
  v1PayoutToken: Token
}

export type TransferReviewResult = Pick<
  ReviewedTransferFlow,
  'source' | 'destination' | 'amount' | 'internalNote'
> & {
  status: 'success'
  /**
   * Null for kinds that don't send money to a bank.
   */
  estimatedArrival: string | null
  /** Also until the result shows. */
  isSubmitting: boolean
  /** The answer was lost. Say so, and offer only `onSubmit`, which repeats the same request, and closing. */
  isOutcomeUnknown: boolean
  onSubmit: () => Promise<void>
  /** Why the server refused. Nothing has moved. */
  submitError: unknown
}

type Props = Tokens & {
  /**
   * The result is undefined for payouts and top-ups.
   */
  onSuccess: (result?: OutboundMoneyResult) => void
  /** Nothing has moved. */
  onError: (error: unknown) => void
  approvalModal?: SubmissionApprovalModal
  /** Resolves with the secret of a passed step-up. Without it a request for one is a refusal. */
  onChallengeRequired?: (action: string, metadata: unknown) => Promise<string | null | undefined>
  /** Gets the cache after a transfer out of a financial account, to adjust other records. */
  onUpdate?: (cache: unknown) => void
  children: (result: TransferReviewResult) => ReactNode
}

const estimatedArrival = message({
  id: 'money_management_common.transfer.review.estimated_arrival_outbound',
  defaultMessage: '1–3 business days',
})

const kindsToBank: readonly TransferFlowKind[] = ['v1.payout', 'v2.outbound-transfer']

/**
 * Partial, because currency conversions have no entry. This component sends nothing for a kind
 * without one; onSubmit shows the error boundary instead.
 */
const tokenNames: Partial<Record<TransferFlowKind, keyof Tokens>> = {
  'v2.financial-account-transfer': 'v2TransferToken',
  'v2.outbound-transfer': 'v2TransferToken',
  'v1v2.balance-transfer': 'v1V2BalanceTransferToken',
  'v2v1.balance-transfer': 'v2V1BalanceTransferToken',
  'v1.payout': 'v1PayoutToken',
}

const analyticsNames = transferMoneyFlowAnalyticsEvents.move_money.events
const metricNames = transferMoneyFlowMetricsEvents.move_money.events
const component = 'TransferReviewHeadless'

/** Moves the reviewed amount, at most once. */
export function TransferReviewHeadless({
  onSuccess,
  onError,
  approvalModal,
  onChallengeRequired,
  onUpdate,
  children,
  ...tokens
}: Props) {
  const intl = useIntl()
  const analytics = useAnalytics()
  const metrics = useMetrics()
  const reports = useReports()
  const { showBoundary } = useErrorBoundary()
  const review = useTransferFlowContext('review')
  const { source, destination, amount, internalNote } = review
  const { flow } = review.activeFlow
  const send = useSendTransfer(tokens.v2TransferToken, onUpdate)

  const country = review.merchantCountry?.toUpperCase()
  // An unknown country is left out of the tags, not sent as undefined.
  const measure = (name: string) => metrics.increment(name, { flow, ...(country && { country }) })
  const countAttempt = () => {
    measure(metricNames.attempted)
    analytics.action(analyticsNames.attempted, { flow, currency: amount.currency })
  }

  const { state, submit } = useSubmission({
    approvalModal,
    send,
    getMoneyStatus,
    payment: {
      // The payout flow sends the same.
      kind: flow === 'v1.payout' ? 'payout' : 'transfer',
      amount: amount.value,
      currency: amount.currency,
    },
    ...(onChallengeRequired &&
      tokenNames[flow] === 'v2TransferToken' && {
        // Passed only for the kinds that use v2TransferToken, since the action names the creation
        // of an outbound transfer.
        onChallenge: (metadata: unknown) => onChallengeRequired('outbound_transfer_create', metadata),
      }),
    onAttempt: countAttempt,
    onOutcome: (outcome) => {
      // The request went through but its answer held no transfer. That is worth a report, yet the
      // outcome stays unknown, so neither onError nor onSuccess follows.
      if (outcome.status === 'unknown' && isMissingResult(toApolloError(outcome.error))) {
        reports.error(`[${component}] Create outbound transfer mutation succeeded but returned no transfer`)
      }
      if (outcome.status === 'refused') {
        review.setRefusal(outcome.error)
        onError(outcome.error)
      }
      // An unknown outcome stops here. The money may have moved or not, so nothing is recorded as
      // a success and the user stays on the review.
      if (outcome.status !== 'succeeded') return
      const { result, expectedArrivalDate } = readAnswer(outcome.data)
      review.setExpectedArrivalDate(expectedArrivalDate)
      review.setOutboundTransferResult(result)
      measure(metricNames.succeeded)
      analytics.action(analyticsNames.succeeded, {
        flow,
        currency: amount.currency,
        amount: String(amount.value),
      })
      onSuccess(result)
    },
  })

  /** While the outcome is unknown, this only repeats the request. */
  async function onSubmit() {
    await submit(() => {
      // Clears what an earlier attempt may have left, so that the confirmation can't show its date
      // or result for this one.
      review.setExpectedArrivalDate(null)
      review.setOutboundTransferResult(null)
      const tokenName = tokenNames[flow]
      // False for a kind without an entry in tokenNames as well as for a token that has not been
      // supplied.
      const isAllowed = Boolean(tokenName && tokens[tokenName])
      // `onAttempt` counts only what is sent.
      if (!isAllowed) countAttempt()
      // Built before isAllowed is acted on, so an undeterminable payout source is reported even
      // when the token is missing.
      const request = getTransferRequest(review, (sourceType) =>
        reports.error('Unable to determine payout source, defaulting to Payments balance', {
          extras: { source_type: sourceType },
        }),
      )
      if (isAllowed) return request
      // React's error boundaries don't catch what an async handler throws, so the error is handed
      // over explicitly.
      showBoundary(new Error(`[${component}] ${tokenName} missing for ${flow} flow`))
      return undefined
    })
  }

  return children({
    status: 'success',
    source,
    destination,
    amount,
    internalNote,
    estimatedArrival: kindsToBank.includes(flow) ? intl.formatMessage(estimatedArrival) : null,
    isSubmitting: state.status === 'submitting' || state.status === 'succeeded',
    isOutcomeUnknown: state.status === 'unknown',
    onSubmit,
    submitError: state.status === 'refused' ? state.error : null,
  })
}

/**
 * The answers share no tag, so getMoneyStatus and readAnswer tell them apart by their top-level
 * field: v2CreateOutboundTransfer, v1Payouts, or neither of them for a top-up.
 */
type Answer = CreateOutboundTransferMutation | CreateV1PayoutMutation | CreateV2V1TopupMutation

/**
 * All three mutation hooks run on every render, as React requires; the returned function then
 * picks one by the request's operation.
 */
function useSendTransfer(token: Token, onUpdate: Props['onUpdate']) {
  const [createOutboundTransfer] = useCreateOutboundTransferMutation({
    component,
    ...(onUpdate && {
      update: (cache, { data }) => {
        // Only this mutation updates the cache through onUpdate. Payouts and top-ups never call
        // it, and neither does an answer without a transfer.
        if (data?.v2CreateOutboundTransfer) onUpdate(cache)
      },
    }),
  })
  const [createPayout] = useCreateV1PayoutMutation({ component })
  const [createTopup] = useCreateV2V1TopupMutation({ component })
  // The submission adds its idempotency key, and the secret of a step-up, beside the variables.
  return ({ operation, variables, ...proofs }: TransferRequest): Promise<MutationOutcome<Answer>> => {
    if (operation === 'payout') return createPayout({ variables: { ...variables, ...proofs } })
    if (operation === 'topup') return createTopup({ variables: { ...variables, ...proofs } })
    // Whatever is neither a payout nor a top-up goes out as an outbound transfer, the one mutation
    // that is given the token directly.
    return createOutboundTransfer({ token, variables: { ...variables, ...proofs } })
  }
}

function getMoneyStatus(answer: Answer): string | undefined {
  // The field can be present and null, which "in" does not tell, so the status is read with "?."
  // and may be undefined.
  if ('v2CreateOutboundTransfer' in answer) return answer.v2CreateOutboundTransfer?.status
  // A top-up has no status to read here.
  return 'v1Payouts' in answer ? answer.v1Payouts?.status : undefined
}

/** Only transfers out of a financial account have a result, and only money for a bank has an arrival date. */
function readAnswer(answer: Answer): { result?: OutboundMoneyResult; expectedArrivalDate: string | null } {
  // The first test narrows the type; the second keeps the destructuring below from failing on
  // null.
  if ('v2CreateOutboundTransfer' in answer && answer.v2CreateOutboundTransfer) {
    const { id, cancelable, status, expected_arrival_date } = answer.v2CreateOutboundTransfer
    const expectedArrivalDate = expected_arrival_date ?? null
    return { result: { id, cancelable, status, expectedArrivalDate }, expectedArrivalDate }
  }
  const seconds = 'v1Payouts' in answer ? answer.v1Payouts?.arrivalDate : undefined
  // A payout's arrival comes in epoch seconds, while the flow keeps ISO 8601 text: 86,400 becomes
  // 1970-01-02T00:00:00.000Z. A missing time or 0 gives null, and so does a top-up.
  return { expectedArrivalDate: seconds ? new Date(seconds * 1000).toISOString() : null }
}
