import { useOpenDetail } from '@/navigation/openDetail'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { FailureScreen } from '@/ui/flow/FailureScreen'
import { SuccessScreen } from '@/ui/flow/SuccessScreen'
import { MessageScreen, tryAgain } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { createPayoutMessages as messages } from './createPayoutMessages'

type Retry = { onRetry: () => void }

export function PayoutDataError({ onRetry }: Retry) {
  const intl = useIntl()
  return (
    <MessageScreen
      type="error"
      title={intl.formatMessage(messages.queryDataErrorTitle)}
      subtitle={intl.formatMessage(messages.queryDataErrorSubtitle)}
      onActionPressed={onRetry}
    />
  )
}

export function PayoutRefused({ error, onRetry }: Retry & { error: unknown }) {
  const intl = useIntl()
  const reason = useGetErrorMessage()(error)
  return (
    <FailureScreen
      title={intl.formatMessage(messages.createPayoutErrorTitle)}
      message={[intl.formatMessage(messages.createPayoutErrorSubtitle), reason].filter(Boolean).join('\n\n')}
      retry={{ label: intl.formatMessage(tryAgain), onPress: onRetry }}
    />
  )
}

type PayoutSucceededProps = { payoutId: string | undefined; amount: number; currency: string }

export function PayoutSucceeded({ payoutId, amount, currency }: PayoutSucceededProps) {
  const intl = useIntl()
  const openDetail = useOpenDetail()
  return (
    <SuccessScreen
      title={intl.formatMessage(messages.createPayoutSuccessTitle)}
      subtitle={intl.formatMessage(messages.createPayoutSuccessSubtitle, {
        amount: intl.formatCurrency(amount, { currency }),
      })}
      actionText={intl.formatMessage(messages.createPayoutSuccessAction)}
      onActionPressed={
        payoutId && openDetail
          ? () => openDetail('payout', { payoutId, amount: String(amount), currency })
          : undefined
      }
    />
  )
}
