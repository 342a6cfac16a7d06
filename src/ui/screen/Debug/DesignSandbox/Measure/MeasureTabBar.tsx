/*
 * Renders a floating bar with a pill of four tabs and a separate search circle. The selected tab
 * comes from a prop and is matched by label, so the bar holds no state. Its natural width is added
 * up from the layout constants and passed, with the available window width, to the helper that
 * gives the scale for the whole bar.
 */
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BalanceIcon, HomeIcon, PaymentIcon, PeopleIcon, SearchIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { SHADOW_CIRCLE, SHADOW_PILL, TAB_BAR, TYPE, TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSemanticColors } from '@/design-system/tokens2026/dsSemanticColors'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { getFloatingTabBarScale } from '@/navigation/tabs/floatingTabBarMetrics'

/**
 * The label is the React key, the accessibility name and the value compared with the selected
 * prop, so it must be unique.
 */
const tabs = [
  { label: 'Home', icon: HomeIcon },
  { label: 'Payments', icon: PaymentIcon },
  { label: 'Balances', icon: BalanceIcon },
  { label: 'Customers', icon: PeopleIcon },
]

/**
 * Must follow the styles below: four tabs, the pill's padding on both sides, the gap and the
 * circle. A size changed in only one place would give the scale a wrong width.
 */
const barWidth =
  tabs.length * TAB_BAR.TAB_WIDTH + 2 * TAB_BAR.PILL_PADDING + TAB_BAR.OUTER_GAP + TAB_BAR.CIRCLE_SIZE

/**
 * A name that matches no label leaves every tab unselected.
 */
export function MeasureTabBar({ selected = 'Home' }: { selected?: string }) {
  const { theme } = useTheme()
  const { bottom } = useSafeAreaInsets()
  // The margin of one gap on each side is taken off the window width before the comparison.
  const scale = getFloatingTabBarScale(useWindowDimensions().width - 2 * TAB_BAR.OUTER_GAP, barWidth)
  const colors = dsSemanticColors[theme]
  // Shared by the pill and the circle, so that they look like one surface.
  const surface = { backgroundColor: colors.background.cardFill, borderColor: colors.stroke.default.primary }

  // The bar sits 8 into the safe area but at least 26 above the edge: an inset of 0 or 34 gives
  // 26, and 48 gives 40. It spans the full width and centres its content, so scaling about the
  // middle keeps it centred.
  return (
    <View style={[styles.bar, { bottom: Math.max(26, bottom - 8), transform: [{ scale }] }]} role="tablist">
      <View style={[styles.pill, surface]}>
        {tabs.map(({ label, icon: TabIcon }) => {
          const isSelected = label === selected
          const color = isSelected ? TYPE[theme].defaultActive : TYPE[theme].defaultPrimary
          return (
            <Pressable
              key={label}
              role="tab"
              aria-selected={isSelected}
              aria-label={label}
              style={[styles.tab, isSelected && { backgroundColor: colors.feedback.default.primary }]}
            >
              <TabIcon width={22} fill={color} />
              <Text
                maxFontSizeMultiplier={1.2}
                numberOfLines={1}
                adjustsFontSizeToFit
                style={[TYPOGRAPHY.tabBarLabel, { color }]}
              >
                {label}
              </Text>
            </Pressable>
          )
        })}
      </View>
      <Pressable role="tab" aria-label="Search" style={[styles.circle, surface]}>
        <SearchIcon width={22} fill={TYPE[theme].defaultPrimary} />
      </Pressable>
    </View>
  )
}

/**
 * The pill's border takes up room inside its box, so the padding is reduced by the hairline.
 * Together they add up to PILL_PADDING, the amount counted in barWidth.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: TAB_BAR.OUTER_GAP,
  },
  pill: {
    flexDirection: 'row',
    height: TAB_BAR.PILL_HEIGHT,
    padding: TAB_BAR.PILL_PADDING - StyleSheet.hairlineWidth,
    borderRadius: dsSizes.borderRadius.rounded,
    borderWidth: StyleSheet.hairlineWidth,
    ...SHADOW_PILL,
  },
  tab: {
    width: TAB_BAR.TAB_WIDTH,
    height: TAB_BAR.TAB_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: TAB_BAR.ICON_LABEL_GAP,
    borderRadius: dsSizes.borderRadius.rounded,
  },
  circle: {
    width: TAB_BAR.CIRCLE_SIZE,
    height: TAB_BAR.CIRCLE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: dsSizes.borderRadius.rounded,
    borderWidth: StyleSheet.hairlineWidth,
    ...SHADOW_CIRCLE,
  },
})
