/*
 * Shows that a transfer went through, with a message, an arrival text if there is one, and a
 * button that leads on through `onNext`. The texts arrive ready to show; just the button label is
 * formatted here.
 */
import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import type { TransferConfirmationResult } from '@/money-management/transfer/submit/TransferConfirmationHeadless'
import { ContentScrollView } from '@/ui/flow/ContentScrollView'
import LumoButton from '@/ui/kit/LumoButton'
import { StatusIcon } from '@/ui/money/StatusIcon'
import { message, useIntl } from '@wisp/intl'

const done = message({
  id: 'tillbook_app.balances.transfer_flow.success.done_button',
  defaultMessage: 'Done',
})

type Props = Pick<TransferConfirmationResult, 'confirmationMessage' | 'arrivalMessage' | 'onNext'>

export function TransferConfirmationUi({ confirmationMessage, arrivalMessage, onNext }: Props) {
  const intl = useIntl()
  // The back button and the swipe back are turned off, because behind this screen lies the input
  // of a transfer that has already been made. In the message, `replace` changes the first match:
  // "•••• 6789" keeps its dots and gets a no-break space before the digits. An `arrivalMessage` of
  // null leaves out its line.
  return (
    <ContentScrollView
      navigationOptions={{ headerBackVisible: false, gestureEnabled: false }}
      contentContainerStyle={styles.content}
      footer={<LumoButton type="primary" size="large" label={intl.formatMessage(done)} onPress={onNext} />}
    >
      <StatusIcon variant="success" />
      <LumoText
        accessibilityRole="header"
        typography="heading.xlarge"
        color="color.text"
        style={styles.centred}
      >
        {/* The last digits of a bank account stay on the line of their dots. */}
        {confirmationMessage.replace('• ', '•\u00a0')}
      </LumoText>
      {arrivalMessage !== null && (
        <LumoText typography="body.medium" color="color.text.subdued" style={styles.centred}>
          {arrivalMessage}
        </LumoText>
      )}
    </ContentScrollView>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: spacing(2), padding: spacing(3) },
  centred: { textAlign: 'center' },
})
