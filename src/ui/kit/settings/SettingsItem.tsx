/*
 * Draws a settings row from two groups: the label with its leading accessory at the start, and a
 * value, badge and icon at the end. One component serves both pressable and read-only rows, since
 * the presence of `onPress` sets the role and whether the row is enabled. A value or a badge also
 * lets the row wrap, while an icon alone does not.
 */
import { isValidElement, type ReactElement, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { selectedButtonProps } from '@/platform/accessibilityProps'
import LumoBadge, { type BadgeSpec } from '../LumoBadge'

export type SettingsItemProps = {
  label: string
  /** Without it the row is read-only. */
  onPress?: () => void
  /** Usually a chevron for a row that navigates, or a check mark for the selected one. */
  accessoryIcon?: IconComponent
  /** For a row that is one of several choices: tells screen readers what the check mark shows. */
  isSelected?: boolean
  /**
   * An empty string counts as no value: it draws nothing and does not make the row wrap.
   */
  endText?: string
  /**
   * Either a finished element, rendered as it is, or the props for a LumoBadge; `isValidElement`
   * tells the two apart.
   */
  badge?: ReactElement | BadgeSpec
  /**
   * Shares a group with the label, so the two stay together when the end group wraps.
   */
  leadingAccessory?: ReactNode
  style?: StyleProp<ViewStyle>
}

export default function SettingsItem({
  label,
  onPress,
  accessoryIcon: AccessoryIcon,
  isSelected,
  endText,
  badge,
  leadingAccessory,
  style,
}: SettingsItemProps) {
  const { isDark } = useTheme()
  // An `isSelected` of undefined differs from false: undefined leaves the selection props out, so
  // a row that is no choice carries no state, while false passes them on. `onPress` is wrapped so
  // that it does not receive the press event.
  return (
    <LumoPressable
      accessibilityRole={onPress && 'button'}
      {...(isSelected !== undefined && selectedButtonProps(isSelected))}
      disabled={!onPress}
      ios_pressedColor="color.background.action.secondary.pressed"
      onPress={onPress && (() => onPress())}
      style={[styles.row, Boolean(endText || badge) && styles.wraps, style]}
    >
      <View style={[styles.group, styles.shrinks]}>
        {leadingAccessory}
        <LumoText typography="label.large.emphasized" color="color.text" style={styles.shrinks}>
          {label}
        </LumoText>
      </View>
      <View style={[styles.group, styles.end]}>
        {endText ? (
          <LumoText typography="label.large" color="color.text.subdued" style={styles.shrinks}>
            {endText}
          </LumoText>
        ) : null}
        {badge && (isValidElement(badge) ? badge : <LumoBadge {...(badge as BadgeSpec)} />)}
        {AccessoryIcon && <AccessoryIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />}
      </View>
    </LumoPressable>
  )
}

/**
 * `marginStart: 'auto'` keeps the end group at the row's end even on a line of its own, and
 * `maxWidth` holds a long value within the row there. `shrinks` is needed because React Native
 * views do not shrink by default, and a long text would run past its group.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(1.5),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1.5),
  },
  // A value that does not fit beside its label moves below it.
  wraps: { flexWrap: 'wrap', rowGap: 0 },
  group: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  end: { maxWidth: '100%', marginStart: 'auto' },
  shrinks: { flexShrink: 1 },
})
