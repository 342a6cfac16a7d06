import { dsSizes } from '@/design-system/tokens2026/dsSizes'

const { padding } = dsSizes

export const tabHorizontalPadding = padding.spacing3
const scrollMargin = padding.spacing5

/** Half the width of the cross-fade around the midpoint between two pages, in pages. */
const fadeHalfWindow = 0.01

type Ranges = { inputRange: number[]; outputRange: number[] }

/** The interpolation ranges that map the pager's position to the opacity of a label's active style. */
export function getTabActiveOpacityConfig(index: number, count: number): Ranges {
  if (index === 0) {
    const half = 0.5
    return { inputRange: [0, half - fadeHalfWindow, half + fadeHalfWindow, 1], outputRange: [1, 1, 0, 0] }
  }
  if (index === count - 1) {
    const half = count - 1.5
    return {
      inputRange: [count - 2, half - fadeHalfWindow, half + fadeHalfWindow, count - 1],
      outputRange: [0, 0, 1, 1],
    }
  }
  const [start, end] = [index - 0.5, index + 0.5]
  return { inputRange: [start, start + fadeHalfWindow, end - fadeHalfWindow, end], outputRange: [0, 1, 1, 0] }
}

type TabScroll = {
  tabLayout: { x: number; width: number } | undefined
  currentScrollOffset: number
  viewportWidth: number
  /** The width of the content that overlays the end of the row. */
  trailingContentWidth: number
  leadingContentPadding: number
}

/** The scroll offset that brings a label fully into view; undefined when no scroll is needed. */
export function getRequiredTabScrollOffset({
  tabLayout,
  currentScrollOffset,
  viewportWidth,
  trailingContentWidth,
  leadingContentPadding,
}: TabScroll): number | undefined {
  if (!tabLayout || viewportWidth <= trailingContentWidth) return undefined
  const visibleWidth = viewportWidth - trailingContentWidth
  const left = leadingContentPadding + tabLayout.x + tabHorizontalPadding
  const right = leadingContentPadding + tabLayout.x + tabLayout.width - tabHorizontalPadding
  // The first label returns to the start of the row: in any other place the leading fade would cover its first letter.
  const start = tabLayout.x === 0 ? 0 : Math.max(0, left - scrollMargin)
  if (left < currentScrollOffset + scrollMargin) return start
  if (right > currentScrollOffset + visibleWidth - scrollMargin) {
    // A label wider than the visible area keeps its start in view.
    return Math.max(0, Math.min(right - visibleWidth + scrollMargin, start))
  }
  return undefined
}
