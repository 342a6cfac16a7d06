/*
 * Collects the measurements of a tab row from layout and scroll events, and scrolls the row when
 * the active label is not fully visible. The caller must attach the returned ref and handlers to
 * its scroll view and labels. The effect waits for every label's layout, then asks the geometry
 * helper for an offset.
 */
import { useEffect, useRef, useState } from 'react'
import type {
  LayoutChangeEvent,
  LayoutRectangle,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
} from 'react-native'
import { getRequiredTabScrollOffset } from './tabLabelGeometry'

type KeepTabInView = {
  tabKeys: readonly string[]
  activeTabIndex: number
  trailingContentWidth: number
  leadingContentPadding: number
}

/** Measures a row of labels and scrolls it to keep the active one in view. */
export function useKeepTabInView({
  tabKeys,
  activeTabIndex,
  trailingContentWidth,
  leadingContentPadding,
}: KeepTabInView) {
  const scrollView = useRef<ScrollView>(null)
  // A ref and not state, so that scrolling does not run the effect again and pull the row back
  // while the user drags it.
  const offset = useRef(0)
  const [layouts, setLayouts] = useState<Readonly<Record<string, LayoutRectangle>>>({})
  const [viewportWidth, setViewportWidth] = useState(0)
  const [contentWidth, setContentWidth] = useState(0)
  const [isScrolled, setIsScrolled] = useState(false)

  const isMeasured = tabKeys.every((key) => layouts[key])
  const tabLayout = layouts[tabKeys[activeTabIndex] ?? '']
  useEffect(() => {
    if (!isMeasured) return
    const x = getRequiredTabScrollOffset({
      tabLayout,
      currentScrollOffset: offset.current,
      viewportWidth,
      trailingContentWidth,
      leadingContentPadding,
    })
    if (x !== undefined) scrollView.current?.scrollTo({ x, animated: true })
  }, [isMeasured, tabLayout, viewportWidth, trailingContentWidth, leadingContentPadding])

  return {
    scrollView,
    isScrolledAway: isScrolled && contentWidth > viewportWidth,
    handleTabLayout: (key: string, { nativeEvent: { layout } }: LayoutChangeEvent) =>
      setLayouts((known) => {
        // Returning the same object when x and width are unchanged lets React skip the render. It
        // also keeps the active layout's identity, on which the effect depends.
        const before = known[key]
        return before?.x === layout.x && before.width === layout.width ? known : { ...known, [key]: layout }
      }),
    handleViewportLayout: ({ nativeEvent }: LayoutChangeEvent) => setViewportWidth(nativeEvent.layout.width),
    handleContentSizeChange: (width: number) => setContentWidth(width),
    handleScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.x
      setIsScrolled(offset.current > 0)
    },
  }
}
