/*
 * Checks the popover's placement, the clipping of the cutout and the hit test for its rounded
 * corners, with plain numbers and no rendering.
 */
import { isPointInSpotlightCutout, placeSpotlightPopover, type Rect } from './spotlightGeometry'

/**
 * A 400 × 800 screen whose safe area, less the margin of 20, runs from x 20 to 380 and y 60 to
 * 760. `overrides` come last, so a case can replace any input.
 */
const place = (highlightRect: Rect, overrides = {}) =>
  placeSpotlightPopover({
    viewport: { width: 400, height: 800 },
    safeArea: { top: 40, bottom: 20, left: 0, right: 0 },
    highlightRect,
    popover: { width: 280, height: 100 },
    preferredPlacement: 'above',
    cutoutPadding: 12,
    cornerRadius: 26,
    ...overrides,
  })

test.each([
  ['above its target', { x: 100, y: 400 }, {}, { x: 20, y: 272 }, { side: 'bottom', offset: 100 }],
  ['below a target at the top', { x: 100, y: 150 }, {}, { x: 20, y: 218 }, { side: 'top', offset: 100 }],
  [
    'below by preference',
    { x: 180, y: 400 },
    { preferredPlacement: 'below' },
    { x: 60, y: 468 },
    { side: 'top', offset: 140 },
  ],
  [
    'in the centre',
    { x: 180, y: 600 },
    { preferredPlacement: 'center' },
    { x: 60, y: 350 },
    { side: 'bottom', offset: 140 },
  ],
  [
    'with its arrow clear of the corner',
    { x: 360, y: 400 },
    {},
    { x: 100, y: 272 },
    { side: 'bottom', offset: 254 },
  ],
  [
    'narrowed',
    { x: 180, y: 400 },
    { popover: { width: 500, height: 100 } },
    { x: 20, width: 360 },
    { offset: 180 },
  ],
])('the popover stands %s', (_name, position, overrides, popover, arrow) => {
  expect(place({ ...position, width: 40, height: 40 }, overrides)).toMatchObject({ popover, arrow })
})

test('the cutout is clipped to the screen', () => {
  // Padding by 12 gives x -12 to 52 and y 748 to 832; the screen cuts these to 0 and 800.
  expect(place({ x: 0, y: 760, width: 40, height: 60 })?.cutout).toEqual({
    x: 0,
    y: 748,
    width: 52,
    height: 52,
  })
})

// The second target is padded to y 88 to 712. The popover would start at -28 above it or 728 below
// it, but must start between 60 and 660.
test.each([
  ['is off screen', { x: 0, y: 900, width: 40, height: 40 }],
  ['leaves no side free', { x: 0, y: 100, width: 400, height: 600 }],
])('there is no placement when the target %s', (_name, target) => {
  expect(place(target)).toBeNull()
})

// The radius of 26 shrinks to 20, half the height. Point (3, 3) lies about 24 from the corner's
// centre at (20, 20), so it is outside.
test.each([
  [{ x: 50, y: 0 }, true],
  [{ x: 0, y: 20 }, true],
  [{ x: 3, y: 3 }, false],
  [{ x: 101, y: 20 }, false],
  [{ x: Number.NaN, y: 20 }, false],
])('in a pill, the point %j is inside: %s', (point, isInside) => {
  expect(isPointInSpotlightCutout({ x: 0, y: 0, width: 100, height: 40 }, 26, point)).toBe(isInside)
})
