import { TAB_BAR } from '@/design-system/tokens2026/constants'
import { getFloatingTabBarScale } from '@/navigation/tabs/floatingTabBarMetrics'

const { CIRCLE_SIZE, INNER_TAB_GAP, OUTER_GAP, PILL_PADDING, TAB_WIDTH } = TAB_BAR

/** Between the bar and the edges of the screen, at least. */
const sideMargin = 8
/** Holds a label like "Payments" at normal text size. */
const narrowestTab = 60

/** Labels grow with the phone's text size as far as their tab has room: cut words tell less than small ones. */
export const getLabelMaxScale = (tabWidth: number) => Math.max(1, Math.min(1.2, tabWidth / narrowestTab))

export type TabBarLayout = { tabWidth: number; scale: number; pillLeft: number }

/** Tabs first give up their spare room; only then does the whole bar shrink. */
export function layOutTabBar(windowWidth: number, tabCount: number, circleCount: number): TabBarLayout {
  const available = windowWidth - 2 * sideMargin
  const aroundTabs =
    2 * PILL_PADDING + INNER_TAB_GAP * (tabCount - 1) + circleCount * (OUTER_GAP + CIRCLE_SIZE)
  const fitting = Math.floor((available - aroundTabs) / Math.max(1, tabCount))
  const tabWidth = Math.min(TAB_WIDTH, Math.max(narrowestTab, fitting))
  const width = aroundTabs + tabCount * tabWidth
  return {
    tabWidth,
    scale: getFloatingTabBarScale(available, width),
    pillLeft: (windowWidth - width) / 2,
  }
}

/** From the pill's left edge to the tab, and so to the indicator behind it. */
export function getIndicatorOffset(index: number, tabWidth: number): number {
  'worklet'
  return PILL_PADDING + index * (tabWidth + INNER_TAB_GAP)
}

/** The bar is drawn smaller about the middle of the window; the finger comes from the window. */
export function getGestureX(windowX: number, windowWidth: number, { scale, pillLeft }: TabBarLayout): number {
  'worklet'
  if (scale <= 0) return 0
  const middle = windowWidth / 2
  return (windowX - (middle + (pillLeft - middle) * scale)) / scale
}

export function indexFromX(pillX: number, tabWidth: number, tabCount: number): number {
  'worklet'
  const index = Math.floor((pillX - PILL_PADDING) / (tabWidth + INNER_TAB_GAP))
  return Math.max(0, Math.min(index, tabCount - 1))
}
