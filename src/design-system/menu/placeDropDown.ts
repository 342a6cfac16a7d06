type Size = { width: number; height: number }
type Frame = Size & { x: number; y: number }

const margin = 8

/** Under its anchor where there is room, else above it, and always wholly on the screen. */
export function placeDropDown(
  anchor: Frame,
  menu: Size,
  window: Size,
  insets: { top: number; bottom: number },
): { left: number; top: number } {
  const highest = insets.top + margin
  const lowest = window.height - insets.bottom - margin - menu.height
  const below = anchor.y + anchor.height
  const top = below <= lowest ? below : anchor.y - menu.height
  return {
    left: Math.max(margin, Math.min(anchor.x, window.width - margin - menu.width)),
    top: Math.max(highest, Math.min(top, lowest)),
  }
}
