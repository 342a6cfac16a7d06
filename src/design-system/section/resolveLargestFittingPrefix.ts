type Widths = { availableWidth: number; gap: number; pinnedWidths: readonly number[]; moreWidth: number }

/** The first pills that fit beside the "more" pill when all are equally wide. */
export function resolveLargestFittingPrefix({
  availableWidth,
  gap,
  pinnedWidths,
  moreWidth,
}: Widths): number[] {
  let needed = moreWidth
  let fitted = 0
  for (const width of pinnedWidths) {
    needed = Math.max(needed, width)
    const cells = fitted + 2
    if ((availableWidth - gap * (cells - 1)) / cells < needed) break
    fitted += 1
  }
  return pinnedWidths.slice(0, fitted)
}
