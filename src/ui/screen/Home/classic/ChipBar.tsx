/*
 * Lays out a scrollable row of chips and moves a highlight to the selected one. Each chip reports
 * its layout after it is drawn; the selected chip's layout then places the highlight and drives an
 * effect that scrolls the chip into view. Until that layout is known there is neither highlight
 * nor scrolling. The caller owns the selection and draws each chip's content.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { type LayoutRectangle, Pressable, ScrollView, StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { selectedButtonProps } from '@/platform/accessibilityProps'
import { getChipScrollOffset } from './getChipScrollOffset'

type Props<Item> = {
  items: readonly Item[]
  selectedItem: Item
  renderItem: (item: Item, isSelected: boolean) => ReactNode
  onItemSelected: (item: Item) => void
}

const GLIDE_MS = 200

/** A row of chips with a highlight that slides to the selected one. */
export function ChipBar<Item>({ items, selectedItem, renderItem, onItemSelected }: Props<Item>) {
  const scroller = useRef<ScrollView>(null)
  // The scroll position and content width are refs, since scrolling shouldn't redraw the bar.
  const offset = useRef(0)
  const contentWidth = useRef(0)
  const [visibleWidth, setVisibleWidth] = useState(0)
  // Held by item index. Chips report one by one, so each update builds on the held list; otherwise
  // one report could overwrite another.
  const [layouts, setLayouts] = useState<readonly (LayoutRectangle | undefined)[]>([])
  // An item that isn't in the list gives -1, which finds no layout and so shows no highlight.
  const selectedIndex = items.indexOf(selectedItem)
  const selected = layouts[selectedIndex]
  const { x, width } = selected ?? {}

  useEffect(() => {
    if (x === undefined || width === undefined || visibleWidth === 0) return
    const target = getChipScrollOffset({ x, width }, visibleWidth, contentWidth.current)
    // Differences of up to 1 are ignored, so rounding doesn't start a scroll.
    if (Math.abs(target - offset.current) > 1) scroller.current?.scrollTo({ x: target, animated: true })
  }, [x, width, visibleWidth])

  // The highlight comes before the chips, so that it is painted beneath their labels.
  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.content}
      onLayout={({ nativeEvent }) => setVisibleWidth(nativeEvent.layout.width)}
      onContentSizeChange={(newWidth) => {
        contentWidth.current = newWidth
      }}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.x
      }}
      scrollEventThrottle={16}
    >
      {selected && <Highlight layout={selected} />}
      {items.map((item, index) => (
        <Pressable
          key={index}
          role="button"
          {...selectedButtonProps(index === selectedIndex)}
          hitSlop={touchMargin}
          onLayout={({ nativeEvent: { layout } }) =>
            setLayouts((held) => items.map((_, place) => (place === index ? layout : held[place])))
          }
          onPress={() => onItemSelected(item)}
        >
          {renderItem(item, index === selectedIndex)}
        </Pressable>
      ))}
    </ScrollView>
  )
}

function Highlight({ layout: { x, y, width, height } }: { layout: LayoutRectangle }) {
  const { isDark } = useTheme()
  // Only width and horizontal position glide; top and height apply at once.
  const place = useAnimatedStyle(() => ({
    width: withTiming(width, { duration: GLIDE_MS }),
    transform: [{ translateX: withTiming(x, { duration: GLIDE_MS }) }],
  }))
  return (
    <Animated.View
      style={[
        styles.highlight,
        { top: y, height, backgroundColor: wispColor('color.background.action.primary', isDark) },
        place,
      ]}
    />
  )
}

/**
 * Extends the touch area up and down only, so neighbouring chips don't compete for a press.
 */
const touchMargin = { top: 6, bottom: 6 }

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing(1),
  },
  highlight: { position: 'absolute', left: 0, borderRadius: 100 },
})
