/*
 * Shows why a currency conversion was refused, with the title and description taken from
 * `errorInfo`. The error's `isRetryable` decides whether the screen's button leads to another try
 * or out of the flow.
 */
import type { ConversionErrorInfo } from '@/money-management/currencyConversion/flow/CurrencyConversionReviewHeadless'
import { FailureScreen } from '@/ui/flow/FailureScreen'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { StatusIcon } from '@/ui/money/StatusIcon'
import { useIntl } from '@wisp/intl'
import { conversionReviewMessages as messages } from './conversionMessages'

type Props = { errorInfo: ConversionErrorInfo; onRetry: () => void; onClose: () => void }

/** A refused conversion: nothing has moved. */
export function ConversionErrorView({ errorInfo, onRetry, onClose }: Props) {
  const intl = useIntl()
  const { title, description, isRetryable } = errorInfo
  // Replaces the header that was locked by the request.
  useNavigationOptions({ onClose })
  // `FailureScreen` has a single button, so `onClose` carries the retry when there is one. The
  // header still closes the flow in both cases.
  return (
    <FailureScreen
      icon={<StatusIcon variant="error" />}
      title={title}
      message={description}
      closeLabel={intl.formatMessage(isRetryable ? messages.tryAgain : messages.close)}
      onClose={isRetryable ? onRetry : onClose}
    />
  )
}
