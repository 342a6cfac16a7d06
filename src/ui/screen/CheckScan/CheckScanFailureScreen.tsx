/*
 * Tells the user that a check deposit failed and why, with a single button to close. The reason is
 * chosen in three steps: the server's message if it can be displayed, then the text for the error
 * code, then a general text.
 */
import { StyleSheet, View } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { CancelCircleIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { getDisplayableApiErrorMessage } from '@/transport/errors/apiErrors'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import { CentredPage } from '@/ui/kit/CentredPage'
import LumoButton from '@/ui/kit/LumoButton'
import { MessageText } from '@/ui/kit/MessageText'
import { lookUp } from '@/utils/lookUp'
import { useIntl } from '@wisp/intl'
import { failureTexts, resultMessages as messages } from './checkScanMessages'

type CheckScanFailureScreenProps = {
  /**
   * Selects a text from failureTexts. It may be undefined or a code that has no entry there.
   */
  errorCode: string | undefined
  /** The server's own reason, which is preferred. */
  errorMessage: string | undefined
  onClose: () => void
}

/**
 * Keeps no state and does not navigate by itself; leaving is up to onClose.
 */
export function CheckScanFailureScreen({ errorCode, errorMessage, onClose }: CheckScanFailureScreenProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // Worked out even when the server's message ends up being shown, so that a subtitle is at hand
  // if getDisplayableApiErrorMessage yields nothing.
  const text = lookUp(failureTexts, errorCode) ?? failureTexts.unknown
  return (
    <Surface fill>
      <CentredPage style={styles.content}>
        <CancelCircleIcon width={48} height={48} fill={wispColor('color.text.action.destructive', isDark)} />
        <View>
          <MessageText
            title={intl.formatMessage(messages.failureTitle)}
            subtitle={getDisplayableApiErrorMessage(errorMessage) ?? intl.formatMessage(text)}
          />
        </View>
      </CentredPage>
      <StickyFormFooter style={styles.footer}>
        <LumoButton
          type="secondary"
          size="large"
          label={intl.formatMessage(messages.close)}
          onPress={onClose}
        />
      </StickyFormFooter>
    </Surface>
  )
}

const styles = StyleSheet.create({
  content: { gap: spacing(2), padding: spacing(3) },
  footer: { padding: spacing(2) },
})
