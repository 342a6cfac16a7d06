/*
 * Asks whether to cancel a sent payout and then reports what came of it. The status of the result
 * picks the page: a spinner, an error with a way back, the outcome, or, before there is an
 * outcome, the question. Confirming calls cancelPayout, and the new state arrives through the
 * props. Once the payout is canceled, a leave guard turns a held-back attempt to leave into
 * closing the flow.
 */
import { StyleSheet, View } from 'react-native'
import type { CancelPayoutResult } from '@/money-management'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useIntl } from '@wisp/intl'
import { DoneIcon, FailedIcon } from './outcomeIcons'
import { OutcomePage } from './OutcomePage'
import { cancelMessages as messages } from './resultMessages'

type Props = CancelPayoutResult & {
  /** Returns to the payout's result. */
  onBack: () => void
  /** Closes the flow, past any guard. */
  onDone: () => void
}

export function CancelPayoutUi({ onBack, onDone, ...result }: Props) {
  const { formatMessage } = useIntl()
  // Success covers both the question and the outcome: canceledStatus is empty until there is an
  // outcome.
  const canceledStatus = result.status === 'success' ? result.canceledStatus : undefined
  // Worked out before the early returns, since the guard hook below must run on each render.
  const isCanceled = canceledStatus === 'canceled'
  // Back would lead to the news that the money was sent.
  useLeaveGuard(isCanceled, ({ isHeldBack }) => {
    if (isHeldBack) onDone()
  })

  if (result.status === 'loading') {
    return (
      <View style={styles.loading}>
        <LumoSpinner size="large" />
      </View>
    )
  }
  // No retry is offered: a request that failed may still have canceled the payout, and the result
  // page, to which onBack returns, shows what became of it.
  if (result.status === 'error') {
    return (
      <OutcomePage
        icon={<FailedIcon />}
        title={formatMessage(messages.errorTitle)}
        subtitle={formatMessage(messages.errorText)}
        buttons={
          <LumoButton type="primary" size="large" label={formatMessage(messages.back)} onPress={onBack} />
        }
      />
    )
  }
  // A status other than canceled is shown as not cancelable; the header's back button then stays,
  // because the payout still stands.
  if (canceledStatus) {
    return (
      <OutcomePage
        navigationOptions={{ headerBackVisible: !isCanceled }}
        icon={isCanceled ? <DoneIcon /> : <FailedIcon />}
        title={formatMessage(isCanceled ? messages.canceledTitle : messages.notCancelableTitle)}
        subtitle={formatMessage(isCanceled ? messages.canceledText : messages.notCancelableText)}
        buttons={
          <LumoButton type="primary" size="large" label={formatMessage(messages.done)} onPress={onDone} />
        }
      />
    )
  }
  const { recipient, cancelPayout } = result
  // An empty name or email is passed over like a missing one, down to the id.
  return (
    <OutcomePage
      title={formatMessage(messages.title)}
      subtitle={formatMessage(messages.body, {
        recipient: recipient.name || recipient.email || recipient.id,
      })}
      buttons={
        <>
          <LumoButton
            type="secondary"
            size="large"
            label={formatMessage(messages.continueSending)}
            onPress={onBack}
          />
          <LumoButton
            type="primary"
            size="large"
            label={formatMessage(messages.confirm)}
            onPress={() => void cancelPayout?.()}
          />
        </>
      }
    />
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
