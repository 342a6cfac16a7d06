/*
 * Shows what came of a payout: failed, still loading, or sent, with success also covering a payout
 * that was canceled later. The top component only switches on the status; the failure and success
 * pages are components of their own, so their hooks run only while they are shown. Since the props
 * can change after a first success, the same screen may turn from sent to canceled or failed.
 */
import type { PayoutResult } from '@/money-management'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { FailureScreen } from '@/ui/flow/FailureScreen'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { formatExpectedArrival } from '@/ui/records/payout/formatArrivalDate'
import { useIntl } from '@wisp/intl'
import { DoneIcon, FailedIcon } from './outcomeIcons'
import { OutcomePage } from './OutcomePage'
import { cancelMessages, resultMessages as messages } from './resultMessages'

type Actions = {
  /** With the right to cancel the payout, if the user has it. */
  cancelPayoutToken: CapabilityToken | null | undefined
  onClose: () => void
  onCancelPayout?: () => void
  onSendAnother: () => void
}

export function PayoutResultUi(props: PayoutResult & Actions) {
  if (props.status === 'failure') return <Failure error={props.error} onClose={props.onClose} />
  if (props.status === 'loading') return <LumoSpinner />
  return <Success {...props} />
}

function Failure({ error, onClose }: { error: unknown; onClose: () => void }) {
  const { formatMessage } = useIntl()
  const getErrorMessage = useGetErrorMessage()
  // FailureScreen gets onClose for its button; this line gives it to the navigation options too.
  useNavigationOptions({ onClose })
  return (
    <FailureScreen
      icon={<FailedIcon />}
      title={formatMessage(messages.failureTitle)}
      message={getErrorMessage(error)}
      closeType="secondary"
      closeLabel={formatMessage(messages.close)}
      onClose={onClose}
    />
  )
}

type SuccessProps = Extract<PayoutResult, { status: 'success' }> & Actions

function Success({
  recipient,
  payoutDetails,
  expectedArrivalDate,
  cancelable,
  isCanceled,
  cancelPayoutToken,
  onClose,
  onCancelPayout,
  onSendAnother,
}: SuccessProps) {
  const intl = useIntl()
  const { formatMessage, formatCurrency } = intl
  const { value, currency } = payoutDetails.amount
  // No arrival date means no date text, and OutcomePage then leaves the subtitle out.
  const date = expectedArrivalDate && formatExpectedArrival(intl, expectedArrivalDate)
  // A canceled payout reuses the texts of the cancel page, so both pages word it alike. Otherwise
  // the title names the amount and the recipient; the currency code is put in upper case first, so
  // that usd becomes USD.
  const texts = isCanceled
    ? {
        title: formatMessage(cancelMessages.canceledTitle),
        subtitle: formatMessage(cancelMessages.canceledText),
      }
    : {
        title: formatMessage(messages.successTitle, {
          amount: formatCurrency(value, { currency: currency.toUpperCase() }),
          recipient: recipient.name || recipient.email || recipient.id,
        }),
        subtitle: date ? formatMessage(messages.arrival, { date }) : undefined,
      }
  // The cancel button needs three things at once: a payout that is still cancelable, a token with
  // the right to cancel, and a handler. It disappears from the open page when cancelable turns
  // false.
  return (
    <OutcomePage
      {...texts}
      navigationOptions={{ onClose }}
      icon={<DoneIcon />}
      buttons={
        <>
          {cancelable && cancelPayoutToken && onCancelPayout && (
            <LumoButton
              type="secondary"
              size="large"
              label={formatMessage(messages.cancelPayout)}
              onPress={onCancelPayout}
            />
          )}
          <LumoButton
            type="secondary"
            size="large"
            label={formatMessage(messages.sendAnother)}
            onPress={onSendAnother}
          />
          <LumoButton type="primary" size="large" label={formatMessage(messages.done)} onPress={onClose} />
        </>
      }
    />
  )
}
