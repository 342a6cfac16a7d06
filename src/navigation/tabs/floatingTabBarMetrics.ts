import { spacing } from '@/design-system/theme/spacing'
import { TAB_BAR } from '@/design-system/tokens2026/constants'

export const FLOATING_TAB_BAR_HEIGHT = TAB_BAR.PILL_HEIGHT
export const FLOATING_TAB_BAR_BOTTOM_OFFSET = 26

/** How far above the screen's lower edge the bar floats. */
export function getFloatingTabBarBottomOffset(bottomInset = 0): number {
  return Math.max(FLOATING_TAB_BAR_BOTTOM_OFFSET, bottomInset - spacing(1))
}

/** Shrinks a bar that does not fit. */
export function getFloatingTabBarScale(available: number, needed: number): number {
  return needed > 0 ? Math.min(1, available / needed) : 1
}
