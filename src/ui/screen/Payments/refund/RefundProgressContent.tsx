/*
 * Shows the translated refunding text while a refund has no outcome to display.
 */
import { ProgressScreen } from '@/ui/flow/ProgressScreen'
import { useIntl } from '@wisp/intl'
import { refundMessages } from './refundMessages'

export function RefundProgressContent() {
  return <ProgressScreen text={useIntl().formatMessage(refundMessages.refundingButton)} />
}
