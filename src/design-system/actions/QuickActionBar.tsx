/*
 * Lays out action chips in a row, with a round "more" control at the end. That control is a DSMenu
 * when there are menu items and otherwise a plain button that calls `onMorePress`. Both forms
 * share the circle, the icon and the accessibility label, so switching between them changes the
 * behaviour and not the look.
 */
import { StyleSheet, View } from 'react-native'
import { useIntl } from '@wisp/intl'
import { ActionChip } from '../button/ActionChip'
import { MoreIcon } from '../icons/icons'
import { DSMenu } from '../menu/DSMenu'
import type { MenuItem } from '../menu/MenuItem'
import { LumoPressable } from '../modal/LumoPressable'
import { useSemanticColors } from '../theme/useTheme'
import { dsSizes } from '../tokens2026/dsSizes'
import { actionMessages } from './actionMessages'

export type QuickActionBarProps = {
  /** Labels are unique within a bar. */
  actions: readonly { label: string; onPress: () => void }[]
  /** Ignored when there are menu items. */
  onMorePress?: () => void
  /**
   * An empty list counts as none, so the control then falls back to `onMorePress`.
   */
  moreMenuItems?: readonly MenuItem[]
}

export function QuickActionBar({ actions, onMorePress, moreMenuItems = [] }: QuickActionBarProps) {
  const intl = useIntl()
  const { button, icons } = useSemanticColors()
  const moreLabel = intl.formatMessage(actionMessages.moreActionsAccessibilityLabel)
  // Built while rendering because the fill comes from the current theme; the fixed part stays in
  // the stylesheet.
  const circle = [styles.circle, { backgroundColor: button.secondary.background.default }]
  const icon = <MoreIcon width={padding.spacing6} fill={icons.primary} />
  // The label is also the React key of its chip, which is why it may not repeat within a bar.
  return (
    <View style={styles.bar}>
      {actions.map(({ label, onPress }) => (
        <ActionChip key={label} label={label} onPress={onPress} style={styles.chip} />
      ))}
      {moreMenuItems.length > 0 ? (
        <DSMenu items={moreMenuItems} accessibilityLabel={moreLabel} triggerStyle={styles.trigger}>
          {() => <View style={circle}>{icon}</View>}
        </DSMenu>
      ) : (
        <LumoPressable
          accessibilityRole="button"
          accessibilityLabel={moreLabel}
          clipAndroidRipple
          ios_pressedColor="color.background.action.secondary.pressed"
          onPress={onMorePress}
          style={circle}
        >
          {icon}
        </LumoPressable>
      )}
    </View>
  )
}

const { padding, borderRadius } = dsSizes
/**
 * The same sum as the minimum height in ActionChip, so the circle is as tall as a chip of that
 * height.
 */
const size = padding.spacing7 + padding.spacing6

/**
 * The chip needs `alignSelf: 'center'` because ActionChip sets `flex-start` on itself, which would
 * win over the bar's `alignItems`.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: padding.spacing3 },
  chip: { alignSelf: 'center' },
  trigger: { alignSelf: 'center' },
  circle: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: borderRadius.rounded,
  },
})
