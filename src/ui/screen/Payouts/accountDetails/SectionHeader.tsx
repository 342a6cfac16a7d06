/*
 * Draws the pressable header of the account card: a framed icon, two lines of text, badges for the
 * destination's flags and a chevron. It keeps no open state of its own. The parent passes
 * expanded, which is announced to assistive technology, and expandProgress, which turns the
 * chevron, and gets presses back through onPress. Flags travel untouched as a rest object to
 * FlagBadges, which decides what is shown.
 */
import { StyleSheet, View } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { ChevronDownIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useIntl } from '@wisp/intl'
import { accountDetailsMessages as messages } from './accountDetailsMessages'

export type DestinationFlags = { isInstantEligible?: boolean; isErrored?: boolean; isBlocklisted?: boolean }

/**
 * The caller must keep expanded and expandProgress in step, since one is what assistive technology
 * reports and the other is what the eye sees.
 */
type Props = DestinationFlags & {
  DestinationIcon: IconComponent
  label: string
  description: string
  expanded: boolean
  /** From 0, collapsed, to 1. */
  expandProgress: SharedValue<number>
  onPress: () => void
}

export function SectionHeader({
  DestinationIcon,
  label,
  description,
  expanded,
  expandProgress,
  onPress,
  ...flags
}: Props) {
  const { isDark } = useTheme()
  // When accessories are to be stacked, the sideBySide style is left out and the middle part keeps
  // the default column direction, with the badges under the texts.
  const { stackAccessories } = useRowStacking()
  const iconColor = wispColor('color.icon', isDark)
  // Progress maps linearly to the angle: 0 points the chevron down, 0.5 gives 90deg and 1 gives
  // 180deg, which points it up. Reading the shared value inside the animated style lets it turn
  // without a render per frame.
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${expandProgress.get() * 180}deg` }] }))
  return (
    <LumoPressable
      accessibilityRole="button"
      aria-expanded={expanded}
      onPress={() => onPress()}
      style={styles.row}
    >
      <View style={[styles.frame, { backgroundColor: wispColor('color.background.surface', isDark) }]}>
        <DestinationIcon width={spacing(3)} height={spacing(3)} fill={iconColor} />
      </View>
      <View style={[styles.middle, !stackAccessories && styles.sideBySide]}>
        <View style={styles.texts}>
          <LumoText typography="body.small" color="color.text.subdued">
            {label}
          </LumoText>
          <LumoText typography="body.medium.emphasized" color="color.text">
            {description}
          </LumoText>
        </View>
        <FlagBadges {...flags} />
      </View>
      <Animated.View style={turn}>
        <ChevronDownIcon width={16} height={16} fill={iconColor} />
      </Animated.View>
    </LumoPressable>
  )
}

/**
 * The flags are independent, so an account that is both errored and blocklisted gets two badges.
 * They keep the order of the list below, whatever order the props come in.
 */
function FlagBadges({ isInstantEligible, isErrored, isBlocklisted }: DestinationFlags) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // The const assertion keeps the colour as a literal type instead of widening it to string, so it
  // can still be checked as a colour token when it is passed to LumoText.
  const success = {
    color: 'color.text.feedback.success',
    box: { borderColor: wispColor('color.feedback.success.500', isDark) },
  } as const
  const critical = {
    color: 'color.text.feedback.critical',
    box: {
      backgroundColor: wispColor('color.background.feedback.critical.subdued', isDark),
      borderColor: wispColor('color.border.feedback.critical.subdued', isDark),
    },
  } as const
  // An undefined flag is dropped just like false. The early return after this avoids an empty
  // container, which would otherwise still take part in the gap of the middle part.
  const badges = [
    { isShown: isInstantEligible, label: messages.instantEligible, ...success },
    { isShown: isErrored, label: messages.erroredAccount, ...critical },
    { isShown: isBlocklisted, label: messages.blockedAccount, ...critical },
  ].filter(({ isShown }) => isShown)
  if (badges.length === 0) return null
  return (
    <View style={styles.badges}>
      {badges.map(({ label, color, box }) => (
        <View key={label.id} style={[styles.badge, box]}>
          <LumoText typography="label.small" color={color}>
            {intl.formatMessage(label)}
          </LumoText>
        </View>
      ))}
    </View>
  )
}

/**
 * The middle part takes the width left between the icon and the chevron. Within it, the 100%
 * limits on texts and badges stop long translations from growing past that width, so they wrap
 * instead.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1.5), padding: spacing(1.5) },
  frame: {
    width: spacing(5),
    height: spacing(5),
    borderRadius: spacing(2.5),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  middle: { flex: 1, alignItems: 'flex-start', gap: spacing(0.5) },
  // On a narrow screen the badges wrap below the texts instead of squeezing them.
  sideBySide: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  texts: { flexGrow: 1, maxWidth: '100%' },
  badges: { alignItems: 'flex-end', gap: spacing(0.5), maxWidth: '100%' },
  badge: {
    paddingHorizontal: spacing(0.75),
    paddingVertical: spacing(0.25),
    borderWidth: 1,
    borderRadius: spacing(0.75),
  },
})
