import { spacing } from '@/design-system/theme/spacing'

const PAD = spacing(1)

/** The scroll offset that shows the whole chip; 0 if the chip is visible without scrolling. */
export function getChipScrollOffset(
  { x, width }: { x: number; width: number },
  visibleWidth: number,
  contentWidth: number,
): number {
  const [left, right] = [x - PAD, x + width + PAD]
  const target = Math.max(0, Math.min(left, right - visibleWidth))
  return Math.min(target, Math.max(0, contentWidth - visibleWidth))
}
