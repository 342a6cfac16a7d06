/*
 * Draws a horizontally scrolling row of tabs and an underline that follows a shared page position.
 * Tabs report their layout as they are laid out, the frames are collected in state by route key,
 * and the underline is mounted once each route has a frame. The `index` prop sets the text colours
 * and scrolls the selected tab towards the middle, while `position` moves only the underline,
 * through an animated style.
 */
import { useEffect, useRef, useState } from 'react'
import { Pressable, ScrollView, StyleSheet } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'

export type TabRoute = { key: string; title: string; testID?: string }

type ScrollingTabBarProps = {
  routes: readonly TabRoute[]
  index: number
  /**
   * In pages, with fractions during a swipe: 0.5 is halfway between the first two tabs.
   */
  position: SharedValue<number>
  onPress: (index: number) => void
  /** The 2026 look has its own typeface. */
  variant?: 'classic' | '2026'
}

type Frame = { x: number; width: number }

/** Tabs sized to their labels, with an underline that tracks the swipe between pages. */
export function ScrollingTabBar({
  routes,
  index,
  position,
  onPress,
  variant = 'classic',
}: ScrollingTabBarProps) {
  const scroller = useRef<ScrollView>(null)
  // Keyed by route key and not by index, so that a frame stays with its tab when the routes change
  // order.
  const [frames, setFrames] = useState<Readonly<Record<string, Frame>>>({})
  const [viewport, setViewport] = useState(0)
  // Routes without a frame yet are dropped, so this stays shorter than `routes` until the last tab
  // is measured. The underline waits for equal lengths, because a gap would pair frames with the
  // wrong pages.
  const measured = routes.flatMap(({ key }) => frames[key] ?? [])
  const current = frames[routes[index]?.key ?? '']

  useEffect(() => {
    if (!current || !viewport) return
    // Centres the tab: at x 300 and 100 wide in a viewport of 320, the offset is 300 + 50 - 160 =
    // 190. For the first tabs the sum can be negative, hence the floor of 0.
    scroller.current?.scrollTo({ x: Math.max(0, current.x + current.width / 2 - viewport / 2) })
  }, [current, viewport])

  return (
    <Surface>
      <ScrollView
        ref={scroller}
        horizontal
        accessibilityRole="tablist"
        showsHorizontalScrollIndicator={false}
        onLayout={({ nativeEvent }) => setViewport(nativeEvent.layout.width)}
        contentContainerStyle={styles.content}
      >
        {routes.map(({ key, title, testID }, at) => (
          <Pressable
            key={key}
            testID={testID}
            accessibilityRole="tab"
            aria-selected={at === index}
            onPress={() => onPress(at)}
            onLayout={({ nativeEvent: { layout } }) =>
              setFrames((known) => ({ ...known, [key]: { x: layout.x, width: layout.width } }))
            }
            style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
          >
            <LumoText
              typography="heading.xsmall"
              color={at === index ? 'color.text.action.primary' : 'color.text.subdued'}
              style={variant === '2026' && styles.label2026}
            >
              {title}
            </LumoText>
          </Pressable>
        ))}
        {measured.length === routes.length && measured.length > 0 && (
          <Indicator frames={measured} position={position} />
        )}
      </ScrollView>
    </Surface>
  )
}

function Indicator({ frames, position }: { frames: readonly Frame[]; position: SharedValue<number> }) {
  const { isDark } = useTheme()
  // Repeat the last frame: `interpolate` needs at least two stops, even with a single tab.
  const stops = [...frames, ...frames.slice(-1)]
  const pages = stops.map((_, page) => page)
  const lefts = stops.map(({ x }) => x)
  const widths = stops.map(({ width }) => width)
  // With frames of x 8, width 60 and x 68, width 100, position 0.5 gives a left of 38 and a width
  // of 80. The translation must come before the scale, or it would be multiplied by the width.
  const place = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(position.get(), pages, lefts, 'clamp') },
      { scaleX: interpolate(position.get(), pages, widths, 'clamp') },
    ],
  }))
  return (
    <Animated.View
      style={[
        styles.indicator,
        { backgroundColor: wispColor('color.background.action.primary', isDark) },
        place,
      ]}
    />
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing(1) },
  tab: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing(1.5),
    // Inset, because the scroll view would clip the focused tab's outline.
    outlineOffset: -2,
  },
  // The weight is in the font's file; the classic weight on top would embolden it twice.
  label2026: { fontWeight: 'normal', ...TYPOGRAPHY.bodySmallEmphasized },
  pressed: { opacity: 0.7 },
  // 1 point wide, then scaled to the width of its tab.
  indicator: { position: 'absolute', bottom: 0, left: 0, width: 1, height: 2, transformOrigin: 'left' },
})
