import { dsSizes } from '@/design-system/tokens2026/dsSizes'

const { padding } = dsSizes

export const tabHorizontalPadding = padding.spacing3
const scrollMargin = padding.spacing5

/** In pages of the pager: how far around the middle the two looks of a label cross. */
const fadeHalfWindow = 0.01

type Ranges = { inputRange: number[]; outputRange: number[] }

/** How much a label looks active while the pager stands between pages. */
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
  /** What lies over the end of the row. */
  trailingContentWidth: number
  leadingContentPadding: number
}

/** Where the row has to scroll so that a label can be read whole; undefined when it can. */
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
  if (left < currentScrollOffset + scrollMargin) return Math.max(0, left - scrollMargin)
  if (right > currentScrollOffset + visibleWidth - scrollMargin) {
    // A label that is wider than the room keeps its beginning in view.
    return Math.max(0, Math.min(right - visibleWidth + scrollMargin, left - scrollMargin))
  }
  return undefined
}
