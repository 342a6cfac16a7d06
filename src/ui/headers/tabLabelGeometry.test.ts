/*
 * Checks the label geometry as plain numbers, without rendering. Opacity is sampled through a
 * small interpolator, and scroll offsets are compared exactly.
 */
import { getRequiredTabScrollOffset, getTabActiveOpacityConfig } from './tabLabelGeometry'

/**
 * Interpolates linearly and clamps outside the range: index 0 gives the first output, and -1, when
 * the position lies past the last input, gives the last one through at(-1). For the first of two
 * labels at 0.5, the share is (0.5 - 0.49) / 0.02 = 0.5, so the opacity is 0.5.
 */
function getOpacity(index: number, count: number, position: number): number {
  const { inputRange, outputRange } = getTabActiveOpacityConfig(index, count)
  const end = inputRange.findIndex((input) => position <= input)
  if (end <= 0) return outputRange.at(end)!
  const share = (position - inputRange[end - 1]!) / (inputRange[end]! - inputRange[end - 1]!)
  return outputRange[end - 1]! + share * (outputRange[end]! - outputRange[end - 1]!)
}

test.each([
  [2, 0.5, [0.5, 0.5]],
  [2, 0.51, [0, 1]],
  [3, 0, [1, 0, 0]],
  [3, 0.5, [0.5, 0, 0]],
  [3, 0.51, [0, 1, 0]],
  [3, 2, [0, 0, 1]],
])('of %i labels at %d, these look active: %j', (count, position, expected) => {
  const opacities = expected.map((_, index) => getOpacity(index, count, position))
  opacities.forEach((opacity, index) => expect(opacity).toBeCloseTo(expected[index]!))
})

// The accessory takes 176 of 393, which leaves 217 visible. The last row has no room left at all,
// so no scroll is expected.
test.each([
  ['in view', { x: 100, width: 80 }, 50, 393, undefined],
  ['beyond the end', { x: 300, width: 100 }, 0, 393, 203],
  ['wider than the room', { x: 300, width: 300 }, 0, 393, 304],
  ['before the start', { x: 100, width: 80 }, 200, 393, 104],
  ['the first', { x: 0, width: 80 }, 50, 393, 0],
  ['the first and wider than the room', { x: 0, width: 300 }, 0, 393, 0],
  ['not measured yet', undefined, 0, 393, undefined],
  ['under an accessory that fills the row', { x: 300, width: 80 }, 0, 176, undefined],
])('a label %s is scrolled into view', (_where, tabLayout, currentScrollOffset, viewportWidth, expected) => {
  const scroll = { tabLayout, currentScrollOffset, viewportWidth, trailingContentWidth: 176 }
  expect(getRequiredTabScrollOffset({ ...scroll, leadingContentPadding: 12 })).toBe(expected)
})
