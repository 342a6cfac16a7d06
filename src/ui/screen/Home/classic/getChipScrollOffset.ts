import { spacing } from '@/design-system/theme/spacing'

const PAD = spacing(1)

/** Where the bar has to stand so that the chip is seen whole; at its start, if that shows it. */
export function getChipScrollOffset(
  { x, width }: { x: number; width: number },
  visibleWidth: number,
  contentWidth: number,
): number {
  const [left, right] = [x - PAD, x + width + PAD]
  const target = Math.max(0, Math.min(left, right - visibleWidth))
  return Math.min(target, Math.max(0, contentWidth - visibleWidth))
}
