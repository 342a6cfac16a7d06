import { TAB_BAR } from '@/design-system/tokens2026/constants'
import { getFloatingTabBarScale } from '@/navigation/tabs/floatingTabBarMetrics'

const { CIRCLE_SIZE, INNER_TAB_GAP, OUTER_GAP, PILL_PADDING, TAB_WIDTH } = TAB_BAR

/** The minimum margin between the bar and the edges of the screen. */
const sideMargin = 8
/** Holds a label like "Payments" at normal text size. */
const narrowestTab = 60
/** Below this scale the labels are too small to read, and the tabs show only their icons. */
const smallestLabelScale = 0.75
const iconTabWidth = 44

/** Labels scale with the text size only as far as their tab allows: small text reads better than truncated text. */
export const getLabelMaxScale = (tabWidth: number) => Math.max(1, Math.min(1.2, tabWidth / narrowestTab))

export type TabBarLayout = { tabWidth: number; hasLabels: boolean; scale: number; pillLeft: number }

/** Tabs get narrower first, then the whole bar is scaled down, and at last the labels go. */
export function layOutTabBar(windowWidth: number, tabCount: number, circleCount: number): TabBarLayout {
  const available = windowWidth - 2 * sideMargin
  const aroundTabs =
    2 * PILL_PADDING + INNER_TAB_GAP * (tabCount - 1) + circleCount * (OUTER_GAP + CIRCLE_SIZE)
  const fitting = Math.floor((available - aroundTabs) / Math.max(1, tabCount))
  const hasLabels =
    getFloatingTabBarScale(available, aroundTabs + tabCount * narrowestTab) >= smallestLabelScale
  const tabWidth = Math.min(TAB_WIDTH, Math.max(hasLabels ? narrowestTab : iconTabWidth, fitting))
  const width = aroundTabs + tabCount * tabWidth
  return {
    tabWidth,
    hasLabels,
    scale: getFloatingTabBarScale(available, width),
    pillLeft: (windowWidth - width) / 2,
  }
}

/** The offset from the pill's left edge to a tab, which is also its indicator's position. */
export function getIndicatorOffset(index: number, tabWidth: number): number {
  'worklet'
  return PILL_PADDING + index * (tabWidth + INNER_TAB_GAP)
}

/** Converts a window x to a position in the pill, undoing the bar's scaling around the window's centre. */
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
