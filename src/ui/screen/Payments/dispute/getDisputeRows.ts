/*
 * Turns the fields of a loaded dispute into label and value rows, translating known status and
 * reason codes and falling back to the raw codes.
 */
import { AppLogger } from '@/observability/AppLogger'
import type { DetailRowSpec } from '@/ui/detail/CardDetailRow'
import { lookUp } from '@/utils/lookUp'
import type { IntlObject } from '@wisp/intl'
import { disputeMessages as messages, disputeReasonMessages, disputeStatusMessages } from './disputeMessages'
import type { DisputeDetailQuery } from './useDisputeDetailQuery.generated'

type Dispute = Pick<
  NonNullable<DisputeDetailQuery['v1DisputesDispute']>,
  'id' | 'created' | 'status' | 'reason' | 'evidenceDetails'
>

/** The rows of a dispute's summary. The deadline is shown only while no evidence has been submitted. */
export function getDisputeRows(
  intl: IntlObject,
  { id, created, status, reason, evidenceDetails }: Dispute,
): DetailRowSpec[] {
  const text = (label: keyof typeof messages) => intl.formatMessage(messages[label])
  // The query's times are in seconds and the formatter takes milliseconds: 1_600_000_000 becomes
  // 1_600_000_000_000.
  const date = (seconds: number) =>
    intl.formatDateTime(seconds * 1000, { style: 'medium-year?-month-day-time' })
  const statusMessage = lookUp(disputeStatusMessages, status)
  const reasonMessage = lookUp(disputeReasonMessages, reason)
  if (!statusMessage) AppLogger.error(`Unknown dispute status: ${status}`)
  // The strict comparison matters: when evidenceDetails or hasEvidence is missing, the result is
  // null rather than a deadline. A null dueBy also leaves the row out below.
  const dueBy = evidenceDetails?.hasEvidence === false ? evidenceDetails.dueBy : null
  return [
    { label: text('id'), value: id },
    { label: text('created'), value: date(created) },
    { label: text('status'), value: statusMessage ? intl.formatMessage(statusMessage) : status },
    ...(dueBy ? [{ label: text('dueBy'), value: date(dueBy) }] : []),
    { label: text('reason'), value: reasonMessage ? intl.formatMessage(reasonMessage) : (reason ?? '') },
  ]
}
