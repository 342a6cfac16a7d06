/*
 * Shows a failed refund with a retry and a close button, with a different title and an extra
 * warning when the outcome is unknown.
 */
import { FailureScreen } from '@/ui/flow/FailureScreen'
import { useIntl } from '@wisp/intl'
import { refundMessages as messages } from './refundMessages'

type RefundFailureContentProps = {
  message: string
  isUnknown: boolean
  onRetry: () => void
  onDone: () => void
}

export function RefundFailureContent({ message, isUnknown, onRetry, onDone }: RefundFailureContentProps) {
  const intl = useIntl()
  // This is `false` when the failure is certain; `filter(Boolean)` then drops it, so the message
  // doesn't start with blank lines.
  const warning = isUnknown && intl.formatMessage(messages.unknownOutcome)
  return (
    <FailureScreen
      title={intl.formatMessage(isUnknown ? messages.unknownTitle : messages.errorTitle)}
      message={[warning, message].filter(Boolean).join('\n\n')}
      retry={{ label: intl.formatMessage(messages.retryRefund), onPress: onRetry }}
      closeLabel={intl.formatMessage(messages.doneButton)}
      onClose={onDone}
    />
  )
}
