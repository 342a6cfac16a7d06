import { FailureScreen } from '@/ui/flow/FailureScreen'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { message, useIntl } from '@wisp/intl'
import { StatusIcon } from './StatusIcon'

export type ContentErrorViewProps = {
  title?: string
  subtitle?: string
  /** Passed by the error boundary; never shown to the user. */
  error?: unknown
  project?: string
  onRetry?: () => void
}

const texts = {
  header: message({ id: 'tillbook_app.content_error_view.error_title', defaultMessage: 'Error' }),
  title: message({
    id: 'tillbook_app.balances.content_error_view.error_message',
    defaultMessage: 'Something went wrong',
  }),
  subtitle: message({
    id: 'tillbook_app.content_error_view.error_description',
    defaultMessage: 'Please try again.',
  }),
}

/** The error view for a screen that moves money. It can be closed with its flow, and with `onRetry` also tried again. */
export function ContentErrorView({ title, subtitle, onRetry }: ContentErrorViewProps) {
  const intl = useIntl()
  useNavigationOptions({ title: intl.formatMessage(texts.header) })
  return (
    <FailureScreen
      icon={<StatusIcon variant="error" />}
      title={title || intl.formatMessage(texts.title)}
      message={subtitle || intl.formatMessage(texts.subtitle)}
      retry={onRetry && { label: intl.formatMessage(tryAgain), onPress: onRetry }}
    />
  )
}
