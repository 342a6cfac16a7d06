/*
 * Draws the assistant's top bar: the title with its badge, a button that starts a new conversation
 * and one that closes the flow. Both buttons share one icon-only component and give haptic
 * feedback before they act. Clearing goes through the assistant context, so the message list,
 * welcome and input follow from the changed state, while closing goes through the navigation flow
 * and leaves the conversation alone.
 */
import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics'
import { Pressable, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { ChevronRightIcon, RefreshIcon } from '@/design-system/icons/icons'
import { TITLE_MAX_FONT_SCALE } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { navigationMessages } from '@/navigation/navigationMessages'
import { useFlow } from '@/navigation/useFlow'
import { playLightImpact } from '@/ui/kit/playLightImpact'
import { useIntl } from '@wisp/intl'
import { assistantMessages } from './assistantMessages'
import { useAssistant } from './AssistantProvider'

export function AssistantHeader() {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { clearMessages } = useAssistant()
  const flow = useFlow()
  return (
    <View style={styles.header}>
      <View style={styles.title}>
        <LumoText
          accessibilityRole="header"
          typography="heading.small"
          color="color.text"
          maxFontSizeMultiplier={TITLE_MAX_FONT_SCALE}
        >
          {intl.formatMessage(assistantMessages.title)}
        </LumoText>
        <View
          style={[
            styles.badge,
            { backgroundColor: wispColor('color.background.feedback.attention', isDark) },
          ]}
        >
          <LumoText
            typography="label.small.emphasized"
            color="color.icon.onFeedback.attention"
            maxFontSizeMultiplier={TITLE_MAX_FONT_SCALE}
          >
            {intl.formatMessage(assistantMessages.betaBadge)}
          </LumoText>
        </View>
      </View>
      <HeaderButton
        icon={RefreshIcon}
        label={intl.formatMessage(assistantMessages.newConversation)}
        onPress={() => {
          // Haptics can fail, for example where the device has none. The empty catch keeps that
          // from becoming an unhandled rejection, and the call is not awaited, so clearing does
          // not wait for it.
          impactAsync(ImpactFeedbackStyle.Medium).catch(() => undefined)
          // This also ends the loading state, so the button works while a reply is awaited.
          clearMessages()
        }}
      />
      <HeaderButton
        icon={ChevronRightIcon}
        label={intl.formatMessage(navigationMessages.close)}
        onPress={() => {
          playLightImpact()
          flow.close()
        }}
      />
    </View>
  )
}

type HeaderButtonProps = { icon: IconComponent; label: string; onPress: () => void }

/**
 * There is no visible text, so the label is the only name a screen reader gets, and tests find the
 * button by it.
 */
function HeaderButton({ icon: Icon, label, onPress }: HeaderButtonProps) {
  const { isDark } = useTheme()
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon width={20} height={20} fill={wispColor('color.icon', isDark)} />
    </Pressable>
  )
}

/**
 * The title takes the free width, which pushes the buttons to the end. A 20-point icon in a
 * 44-point button has 12 on each side, so the small end padding of 4 puts the last icon 16 from
 * the edge, level with the title's start padding.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingStart: spacing(2), paddingEnd: spacing(0.5) },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  badge: { borderRadius: spacing(1), paddingHorizontal: spacing(0.75), paddingVertical: spacing(0.25) },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
})
