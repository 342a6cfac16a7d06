/*
 * Draws one row of a menu: a title of up to two lines, an optional icon and, except in the last
 * row, a separator. It holds no state of its own. A press goes to `onSelect` and a measured frame
 * to `onRowLayout`, both with the row's index, and the tint follows the shared `highlightedIndex`.
 * That index must therefore mean the same row to the owner in all three places.
 */
import { memo } from 'react'
import { type LayoutChangeEvent, Pressable, StyleSheet, View } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import LumoText from '../classic/LumoText'
import { wispColor } from '../classic/wispColor'
import { useTheme } from '../theme/useTheme'
import type { MenuItem } from './MenuItem'
import { menuRowMetrics as metrics } from './menuRowMetrics'

type MenuItemRowProps = {
  item: MenuItem
  index: number
  isLast: boolean
  /**
   * A value that equals no row's index, such as -1, leaves the rows transparent.
   */
  highlightedIndex: SharedValue<number>
  onSelect: (index: number) => void
  onRowLayout: (index: number, event: LayoutChangeEvent) => void
}

/**
 * `memo` compares props by reference, so a parent that creates `item` or a callback anew on each
 * render makes the row render each time too.
 */
export const MenuItemRow = memo(function MenuItemRow({
  item,
  index,
  isLast,
  highlightedIndex,
  onSelect,
  onRowLayout,
}: MenuItemRowProps) {
  const { isDark } = useTheme()
  const { title, icon: ItemIcon, iconColor, destructive, disabled } = item
  const pressedColor = wispColor(isDark ? 'color.hue.gray.200' : 'color.hue.gray.50', isDark)
  // Reads the shared value inside the animated style, so moving from row 1 to row 2 changes both
  // backgrounds without a React render. The colour is resolved beforehand and captured.
  const highlight = useAnimatedStyle(() => ({
    backgroundColor: highlightedIndex.get() === index ? pressedColor : 'transparent',
  }))
  const defaultIconColor = wispColor(
    isDark ? metrics.defaultIconColorDark : metrics.defaultIconColorLight,
    isDark,
  )
  // Applies to the icon only when `iconColor` is missing. The title of a destructive item is drawn
  // in the destructive colour either way.
  const destructiveColor = wispColor('color.text.action.destructive', isDark)

  return (
    <Pressable
      accessible
      accessibilityRole="menuitem"
      accessibilityLabel={title}
      aria-disabled={disabled === true}
      disabled={disabled}
      onPress={() => onSelect(index)}
      onLayout={(event) => onRowLayout(index, event)}
      style={styles.target}
    >
      <Animated.View
        style={[
          styles.row,
          !isLast && {
            borderBottomWidth: metrics.separator,
            borderBottomColor: wispColor('color.border', isDark),
          },
          disabled && styles.disabled,
          highlight,
        ]}
      >
        <LumoText
          typography={metrics.typography}
          color={destructive ? 'color.text.action.destructive' : 'color.text'}
          numberOfLines={2}
          style={styles.title}
        >
          {title}
        </LumoText>
        {ItemIcon && (
          <View style={styles.icon}>
            <ItemIcon
              width={metrics.iconSize}
              height={metrics.iconSize}
              fill={iconColor ?? (destructive ? destructiveColor : defaultIconColor)}
            />
          </View>
        )}
      </Animated.View>
    </Pressable>
  )
})

/**
 * The negative `outlineOffset` draws the focus outline inside the row's bounds.
 */
const styles = StyleSheet.create({
  target: { outlineOffset: -2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: metrics.paddingVertical,
    paddingHorizontal: metrics.paddingHorizontal,
  },
  disabled: { opacity: 0.5 },
  title: { flex: 1 },
  icon: {
    width: metrics.iconContainerSize,
    height: metrics.iconContainerSize,
    marginLeft: metrics.iconSpacing,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
