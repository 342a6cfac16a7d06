/**
 * Computes where a popover and its arrow go beside a highlighted target, and the rounded cutout
 * around that target. `placeSpotlightPopover` pads and clips the target into the cutout, then
 * derives the popover and arrow from it. The hit test and the SVG path take such a rectangle and
 * share one radius limit, so for the same input the touchable area and the drawn shape agree.
 * Inputs must share a coordinate space; `toOverlayRect` shifts a rectangle to an overlay's origin.
 */
export type Point = { x: number; y: number }
export type Size = { width: number; height: number }
export type Rect = Point & Size
export type SpotlightPlacement = 'above' | 'below' | 'center'

type Insets = { top: number; bottom: number; left: number; right: number }

type PlacementInput = {
  viewport: Partial<Point> & Size
  safeArea: Insets
  highlightRect: Rect
  popover: Size
  preferredPlacement: SpotlightPlacement
  cutoutPadding?: number
  cornerRadius: number
}

export type PlacedPopover = {
  popover: Rect
  /** `offset` is the distance of the arrow's centre from the popover's left edge. */
  arrow: { side: 'top' | 'bottom'; offset: number }
  cutout: Rect
}

export const SCREEN_MARGIN = 20
const cutoutGap = 16
const minArrowInset = 16

/**
 * If `min` exceeds `max`, the result is `max`.
 */
const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max)

/** Places the popover beside the target, inside the safe area. Null if it fits nowhere or the target is off screen. */
export function placeSpotlightPopover({
  viewport,
  safeArea,
  highlightRect,
  popover,
  preferredPlacement,
  cutoutPadding = 0,
  cornerRadius,
}: PlacementInput): PlacedPopover | null {
  const screen = { ...viewport, x: viewport.x ?? 0, y: viewport.y ?? 0 }
  const safe = {
    x: screen.x + safeArea.left + SCREEN_MARGIN,
    y: screen.y + safeArea.top + SCREEN_MARGIN,
    width: Math.max(0, screen.width - safeArea.left - safeArea.right - 2 * SCREEN_MARGIN),
    height: Math.max(0, screen.height - safeArea.top - safeArea.bottom - 2 * SCREEN_MARGIN),
  }
  const width = Math.min(popover.width, safe.width)
  const { height } = popover
  if (width <= 0 || height <= 0) return null

  const cutout = growWithin(highlightRect, Math.max(0, cutoutPadding), screen)
  if (cutout.width <= 0 || cutout.height <= 0) return null

  const centreX = cutout.x + cutout.width / 2
  // A target near an edge leaves the popover off centre: centre 120 and width 280 would give -20,
  // which becomes 20.
  const x = clamp(centreX - width / 2, safe.x, safe.x + safe.width - width)
  // The gap keeps these two clear of the cutout, so only the safe area can rule one out.
  const above = cutout.y - cutoutGap - height
  const below = cutout.y + cutout.height + cutoutGap
  const lowest = safe.y + safe.height - height
  const candidates = {
    above: [above, below],
    below: [below, above],
    center: [clamp(screen.y + screen.height / 2 - height / 2, safe.y, lowest)],
  }
  // Tries the preferred side, then the opposite one. If the popover is taller than the safe area,
  // `lowest` is smaller than `safe.y` and no candidate passes.
  const y = candidates[preferredPlacement].find((top) => top >= safe.y && top <= lowest)
  if (y === undefined) return null

  // Keeps the arrow off the rounded corners: with width 280 and radius 26, `offset` stays between
  // 26 and 254.
  const inset = Math.max(minArrowInset, Math.min(cornerRadius, width / 2))
  const offset = clamp(centreX - x, inset, Math.max(inset, width - inset))
  return {
    popover: { x, y, width, height },
    arrow: { side: y < cutout.y ? 'bottom' : 'top', offset },
    cutout,
  }
}

/**
 * Clamps both edges and then subtracts, so a rect wholly outside the bounds ends with zero width
 * or height.
 */
function growWithin(rect: Rect, by: number, bounds: Rect): Rect {
  const clampX = (x: number) => clamp(x, bounds.x, bounds.x + bounds.width)
  const clampY = (y: number) => clamp(y, bounds.y, bounds.y + bounds.height)
  const x = clampX(rect.x - by)
  const y = clampY(rect.y - by)
  return { x, y, width: clampX(rect.x + rect.width + by) - x, height: clampY(rect.y + rect.height + by) - y }
}

export function toOverlayRect(rect: Rect, origin: Point): Rect {
  return { ...rect, x: rect.x - origin.x, y: rect.y - origin.y }
}

const fitRadius = ({ width, height }: Size, radius: number) =>
  Math.max(0, Math.min(radius, width / 2, height / 2))

export function isPointInSpotlightCutout(rect: Rect, cornerRadius: number, point: Point): boolean {
  const { x, y, width, height } = rect
  if (![x, y, width, height, cornerRadius, point.x, point.y].every(Number.isFinite)) return false
  if (width <= 0 || height <= 0) return false
  const radius = fitRadius(rect, cornerRadius)
  // The nearest point of the inner rectangle that the corner centres span. The rounded shape is
  // every point within `radius` of that rectangle.
  const nearestX = clamp(point.x, x + radius, x + width - radius)
  const nearestY = clamp(point.y, y + radius, y + height - radius)
  return Math.hypot(point.x - nearestX, point.y - nearestY) <= radius
}

/** An SVG path. */
export function roundedRectPath(rect: Rect, cornerRadius: number): string {
  const radius = fitRadius(rect, cornerRadius)
  // Straight lengths between the corners: 100 × 40 with radius 26 is fitted to 20, leaving 60
  // across and 0 down.
  const across = rect.width - 2 * radius
  const down = rect.height - 2 * radius
  const corner = (x: number, y: number) => `a${radius} ${radius} 0 0 1 ${x * radius} ${y * radius}`
  return `M${rect.x + radius} ${rect.y}h${across}${corner(1, 1)}v${down}${corner(-1, 1)}h${-across}${corner(-1, -1)}v${-down}${corner(1, -1)}z`
}
