/*
 * Draws the tab bar that floats over the screens: a pill of main tabs with a moving indicator, and
 * separate circles beside it. Visible routes are split into these two groups, layOutTabBar sizes
 * them for the window, and useTabBarDrag gets the same layout so that its gesture and indicator
 * match what is drawn. Taps and drags both end in navigateTo, but only a tap emits tabPress first.
 * The navigator's state is the one source of which tab is focused.
 */
import { type BottomTabBarProps } from 'expo-router/js-tabs'
import { CommonActions } from 'expo-router/react-navigation'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { SHADOW_CIRCLE, SHADOW_PILL, TAB_BAR } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { getFloatingTabBarBottomOffset } from '@/navigation/tabs/floatingTabBarMetrics'
import { SurfaceFade } from '@/ui/kit/scroll/SurfaceFade'
import { FloatingTab } from './FloatingTab'
import { layOutTabBar } from './tabBarGeometry'
import { useTabBarDrag } from './useTabBarDrag'

type TabRoute = BottomTabBarProps['state']['routes'][number]

/** These tabs are icon-only circles outside the pill, and cannot be selected by dragging. */
const circleNames = new Set(['notifications', 'search'])
/** Rows start to fade a little before they reach the bar. */
const fadeAbove = 16
/**
 * Room for the tab inside a circle. For example, a size of 60 with a padding of 4 would leave 60 -
 * 8 = 52.
 */
const circleTab = TAB_BAR.CIRCLE_SIZE - 2 * TAB_BAR.PILL_PADDING

export default function FloatingTabBar({ state, descriptors, navigation, insets }: BottomTabBarProps) {
  const colors = useSemanticColors()
  const { width: windowWidth } = useWindowDimensions()

  const optionsOf = ({ key }: TabRoute) => descriptors[key]?.options ?? {}
  // tabBarItemStyle may be a nested array, so it is flattened before its display is read.
  const shown = state.routes.filter(
    (route) => StyleSheet.flatten(optionsOf(route).tabBarItemStyle)?.display !== 'none',
  )
  const mainTabs = shown.filter(({ name }) => !circleNames.has(name))
  const circles = shown.filter(({ name }) => circleNames.has(name))
  // Looked up among all routes, since state.index counts the hidden ones too.
  const focusedKey = state.routes[state.index]?.key

  const bottomOffset = getFloatingTabBarBottomOffset(insets.bottom)
  const layout = layOutTabBar(windowWidth, mainTabs.length, circles.length)

  // Does nothing for the focused tab. The target addresses the action to this tab navigator, so
  // that no other one handles it.
  const navigateTo = ({ key, name, params }: TabRoute) => {
    if (key !== focusedKey) {
      navigation.dispatch({ ...CommonActions.navigate({ name, params }), target: state.key })
    }
  }
  // Indexes count the main tabs only: with routes home, search and cards, index 1 is cards. While
  // a circle or a hidden tab is focused, selectedIndex is -1.
  const { gesture, indicatorStyle, press, isDragged } = useTabBarDrag({
    layout,
    windowWidth,
    tabCount: mainTabs.length,
    selectedIndex: mainTabs.findIndex(({ key }) => key === focusedKey),
    navigateToIndex: (index) => {
      const tab = mainTabs[index]
      if (tab) navigateTo(tab)
    },
  })

  // Only the focused tab reports press(true), but a release on any tab reports press(false), even
  // if no press was reported before.
  const drawTab = (route: TabRoute, width: number) => {
    const target = route.key
    const isFocused = target === focusedKey
    return (
      <FloatingTab
        key={target}
        name={route.name}
        options={optionsOf(route)}
        isFocused={isFocused}
        hasLabel={layout.hasLabels}
        width={width}
        onPressIn={() => isFocused && press(true)}
        onPressOut={() => press(false)}
        onPress={() => {
          // A drag that ends over a tab may also count as a press; without this check it could
          // navigate a second time.
          if (isDragged()) return
          // Emitted for the focused tab too, so that its screen can react. A listener can prevent
          // the navigation.
          const event = navigation.emit({ type: 'tabPress', target, canPreventDefault: true })
          if (!event.defaultPrevented) navigateTo(route)
        }}
        onLongPress={() => navigation.emit({ type: 'tabLongPress', target })}
      />
    )
  }

  const surface = { backgroundColor: colors.background.cardFill, borderColor: colors.stroke.default.primary }
  const selection = { backgroundColor: colors.feedback.default.primary }
  return (
    <View style={[styles.place, { paddingBottom: bottomOffset }]}>
      <View style={styles.fade}>
        <SurfaceFade
          height={fadeAbove + TAB_BAR.PILL_HEIGHT + bottomOffset}
          edge="bottom"
          solidHeight={TAB_BAR.PILL_HEIGHT / 2 + bottomOffset}
        />
      </View>
      <View role="tablist" style={[styles.bar, { transform: [{ scale: layout.scale }] }]}>
        <GestureDetector gesture={gesture}>
          <View style={[styles.pill, surface]}>
            <Animated.View
              style={[styles.indicator, selection, { width: layout.tabWidth }, indicatorStyle]}
            />
            {mainTabs.map((route) => drawTab(route, layout.tabWidth))}
          </View>
        </GestureDetector>
        {circles.map((route) => (
          <View key={route.key} style={[styles.circle, surface]}>
            {route.key === focusedKey && <View style={[styles.circleSelection, selection]} />}
            {drawTab(route, circleTab)}
          </View>
        ))}
      </View>
    </View>
  )
}

const { rounded } = dsSizes.borderRadius
/**
 * The border takes up space as well, so padding and border together make exactly PILL_PADDING,
 * which circleTab relies on.
 */
const inset = TAB_BAR.PILL_PADDING - StyleSheet.hairlineWidth

/**
 * Absolute children are placed from the inner edge of the border. A top of inset therefore lands
 * PILL_PADDING below the outer edge, and the indicator's negative left starts it at the pill's
 * outer edge.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  // Without the fade, partial rows would show around the bar.
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  bar: {
    flexDirection: 'row',
    gap: TAB_BAR.OUTER_GAP,
    transformOrigin: 'bottom',
    pointerEvents: 'box-none',
  },
  pill: {
    flexDirection: 'row',
    height: TAB_BAR.PILL_HEIGHT,
    padding: inset,
    gap: TAB_BAR.INNER_TAB_GAP,
    borderRadius: rounded,
    borderWidth: StyleSheet.hairlineWidth,
    ...SHADOW_PILL,
  },
  indicator: {
    position: 'absolute',
    top: inset,
    left: -StyleSheet.hairlineWidth,
    height: TAB_BAR.TAB_HEIGHT,
    borderRadius: rounded,
    pointerEvents: 'none',
  },
  circle: {
    height: TAB_BAR.CIRCLE_SIZE,
    padding: inset,
    borderRadius: rounded,
    borderWidth: StyleSheet.hairlineWidth,
    ...SHADOW_CIRCLE,
  },
  circleSelection: {
    position: 'absolute',
    top: inset,
    left: inset,
    width: circleTab,
    height: TAB_BAR.TAB_HEIGHT,
    borderRadius: rounded,
  },
})
