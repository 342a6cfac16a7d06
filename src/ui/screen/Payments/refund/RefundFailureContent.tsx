import { FailureScreen } from '@/ui/detail/FailureScreen'
import { useIntl } from '@wisp/intl'
import { refundMessages as messages } from './refundMessages'

type RefundFailureContentProps = { message: string; onRetry: () => void; onDone: () => void }

export function RefundFailureContent({ message, onRetry, onDone }: RefundFailureContentProps) {
  const intl = useIntl()
  return (
    <FailureScreen
      title={intl.formatMessage(messages.errorTitle)}
      message={message}
      retry={{ label: intl.formatMessage(messages.retryRefund), onPress: onRetry }}
      closeLabel={intl.formatMessage(messages.doneButton)}
      onClose={onDone}
    />
  )
}
