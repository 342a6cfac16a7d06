/*
 * Draws a bordered box with an icon, an optional heading, a message, an optional action button and
 * an optional close button. The notice type selects a tone, a set of four colour tokens, which
 * colours the frame, icons and texts. The box keeps no state: dismissing only calls the parent's
 * callback, and the action either runs the caller's handler or opens a link.
 */
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import { message, useIntl } from '@wisp/intl'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor, type WispColorToken } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { CancelIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { AppLogger } from '@/observability/AppLogger'
import LumoButton, { type LumoButtonProps } from '@/ui/kit/LumoButton'

type ActionLook = { label: string; size?: LumoButtonProps['size']; block?: boolean }

/**
 * Either variant may carry a `url`, but only the first has a handler, so the presence of the
 * `handlePress` key tells them apart at run time.
 */
export type NoticeAction = ActionLook &
  ({ handlePress: (event: GestureResponderEvent) => void; url?: string } | { url?: string })

export type LumoNoticeType = 'default' | 'success' | 'caution' | 'critical'

export type LumoNoticeProps = {
  icon: IconComponent
  heading?: string
  messageText: string
  action?: NoticeAction
  type?: LumoNoticeType
  /** Shows a close button. The parent must remove the notice. */
  onDismiss?: () => void
}

const dismissLabel = message({ id: 'tillbook_app.components.notice.dismiss', defaultMessage: 'Dismiss' })

export function LumoNotice({
  icon: Icon,
  heading,
  messageText,
  action,
  type = 'default',
  onDismiss,
}: LumoNoticeProps) {
  // The frame and icons need colours resolved for the current theme here, whereas `LumoText` takes
  // the token itself.
  const { isDark } = useTheme()
  const intl = useIntl()
  const tone = tones[type]
  const iconColor = wispColor(tone.icon, isDark)
  const frame = {
    borderColor: wispColor(tone.border, isDark),
    backgroundColor: wispColor(tone.background, isDark),
  }
  // Moves both the icon and the close button down by the same amount when there is a heading.
  // Without one, or with an empty string, they stay level with the top of the message.
  const besideHeading = heading ? styles.besideHeading : undefined
  return (
    <View style={[styles.box, frame]}>
      <View style={besideHeading}>
        <Icon width={20} height={20} fill={iconColor} />
      </View>
      <View style={styles.texts}>
        {heading ? (
          <LumoText typography="heading.small" color={tone.text}>
            {heading}
          </LumoText>
        ) : null}
        <LumoText typography="body.small" color={tone.text}>
          {messageText}
        </LumoText>
        {action && <ActionOfNotice action={action} />}
      </View>
      {onDismiss && (
        <LumoPressable
          accessibilityRole="button"
          accessibilityLabel={intl.formatMessage(dismissLabel)}
          hitSlop={14}
          onPress={() => onDismiss()}
          style={({ pressed }) => [besideHeading, pressed && styles.pressed]}
        >
          <CancelIcon width={16} height={16} fill={iconColor} />
        </LumoPressable>
      )}
    </View>
  )
}

function ActionOfNotice({ action }: { action: NoticeAction }) {
  const { openUrlExternal } = useOpenUrl()
  const press = (event: GestureResponderEvent) => {
    // The handler wins: with both a handler and a `url`, only the handler runs and the link is not
    // opened here. With neither, or with an empty `url`, a press does nothing.
    if ('handlePress' in action) action.handlePress(event)
    else if (action.url) {
      // The press does not wait for the link to open. Catching here turns a failure into a log
      // entry instead of an unhandled rejection, and the notice stays as it was.
      openUrlExternal(action.url).catch((error: unknown) =>
        AppLogger.error('[LumoNotice] Opening failed', { error }),
      )
    }
  }
  return (
    <LumoButton
      type="secondary"
      size={action.size ?? 'small'}
      label={action.label}
      labelNumberOfLines={2}
      onPressEvent={press}
      style={[styles.action, action.block && styles.block]}
    />
  )
}

/**
 * Typing the values as tokens lets the compiler reject a misspelled colour name in the table
 * below.
 */
type Tone = Record<'border' | 'background' | 'icon' | 'text', WispColorToken>

/**
 * The `Record` type demands an entry for each notice type, so a type added to `LumoNoticeType`
 * does not compile until it has a tone here.
 */
const tones: Record<LumoNoticeType, Tone> = {
  default: {
    border: 'color.border.feedback.neutral.subdued',
    background: 'color.background.feedback.neutral.subdued',
    icon: 'color.icon',
    text: 'color.text',
  },
  success: {
    border: 'color.border.feedback.success.subdued',
    background: 'color.background.feedback.success.subdued',
    icon: 'color.icon.feedback.success.subdued',
    text: 'color.text.feedback.success.subdued',
  },
  caution: {
    border: 'color.border.feedback.attention.subdued',
    background: 'color.background.feedback.attention.subdued',
    icon: 'color.icon.feedback.attention',
    text: 'color.text.feedback.attention',
  },
  critical: {
    border: 'color.border.feedback.critical.subdued',
    background: 'color.background.feedback.critical.subdued',
    icon: 'color.icon.feedback.critical',
    text: 'color.text.feedback.critical',
  },
}

/**
 * `texts` takes the width left between the icon and the close button, so long messages wrap
 * instead of pushing the close button out. Its `alignItems: 'flex-start'` keeps the action button
 * at its natural width, unless `block` stretches it to 100%.
 */
const styles = StyleSheet.create({
  box: {
    // Not `flex: 1`: in a browser, stacked notices would all get the same height.
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing(1),
    padding: spacing(2),
    marginBottom: spacing(2),
    borderWidth: 1,
    borderRadius: spacing(1),
  },
  // Level with the heading's first line.
  besideHeading: { marginTop: spacing(0.5) },
  texts: { flex: 1, alignItems: 'flex-start' },
  action: { marginTop: spacing(2) },
  block: { width: '100%' },
  pressed: { opacity: 0.7 },
})
