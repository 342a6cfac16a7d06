import { wispTypography } from '../classic/wispTypography'
import { spacing } from '../theme/spacing'

export const menuRowMetrics = {
  typography: 'label.large',
  iconSize: 20,
  iconContainerSize: spacing(3),
  paddingVertical: spacing(2),
  paddingHorizontal: spacing(2),
  iconSpacing: spacing(2),
  separator: 1,
  defaultIconColorLight: 'color.icon.action.secondary',
  defaultIconColorDark: 'color.icon',
} as const

/** Assumes one line per title. An estimate is needed because the menu is positioned before it is laid out. */
export function estimateMenuHeight(itemCount: number, fontScale: number): number {
  const { typography, iconContainerSize, paddingVertical, separator } = menuRowMetrics
  const line = Math.max(iconContainerSize, wispTypography[typography].lineHeight * fontScale)
  return itemCount * (line + 2 * paddingVertical + separator)
}
