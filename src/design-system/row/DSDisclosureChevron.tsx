/*
 * Draws a right chevron in a square of `size`, in the secondary text colour unless `color` is
 * given.
 */
import { ChevronRightIcon } from '../icons/icons'
import { useSemanticColors } from '../theme/useTheme'

/** Marks a row that navigates. */
export function DSDisclosureChevron({ size = 16, color }: { size?: number; color?: string }) {
  const { text } = useSemanticColors()
  return <ChevronRightIcon width={size} height={size} fill={color ?? text.secondary} />
}
