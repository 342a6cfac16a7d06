/*
 * Centres an optional icon, a title with a subtitle, and an optional button on a page. Each part
 * depends on its own props, so the same layout serves errors and plain messages. `PagedList` uses
 * it for a failed first load, with its reload function as the action.
 */
import { StyleSheet, View } from 'react-native'
import { message, useIntl } from '@wisp/intl'
import { wispColor } from '@/design-system/classic/wispColor'
import { WarningIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { CentredPage } from './CentredPage'
import LumoButton from './LumoButton'
import { MessageText } from './MessageText'

export type MessageScreenProps = {
  /** "error" shows a warning sign. */
  type?: string
  /**
   * `MessageText` skips a missing or empty title, and likewise the subtitle.
   */
  title?: string
  subtitle?: string
  /** Defaults to "Try again". */
  actionText?: string
  /** Without it there is no button. */
  onActionPressed?: () => void
}

export const tryAgain = message({
  id: 'tillbook_app.components.errorScreen.tryAgain',
  defaultMessage: 'Try again',
})

/** A full-screen message shown instead of a screen's content. */
export function MessageScreen({ type, title, subtitle, actionText, onActionPressed }: MessageScreenProps) {
  const { isDark } = useTheme()
  const intl = useIntl()
  // Any `type` other than `error`, including none, just leaves out the icon. `||` rather than `??`
  // makes an empty `actionText` fall back to the default label too.
  return (
    <CentredPage style={styles.area}>
      {type === 'error' && (
        <View testID="error-view" style={styles.icon}>
          <WarningIcon width={48} height={48} fill={wispColor('color.hue.gray.500', isDark)} />
        </View>
      )}
      <MessageText title={title} subtitle={subtitle} />
      {onActionPressed && (
        <LumoButton
          type="primary"
          size="medium"
          label={actionText || intl.formatMessage(tryAgain)}
          onPress={onActionPressed}
          style={styles.action}
        />
      )}
    </CentredPage>
  )
}

const styles = StyleSheet.create({
  area: {
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(4),
  },
  icon: { marginBottom: 16 },
  action: { marginTop: spacing(2) },
})
