/*
 * Checks the offset for chips 50 wide. The expected 58 is 300 + 50 + 8 - 300, so it relies on
 * `spacing(1)` being 8.
 */
import { getChipScrollOffset } from './getChipScrollOffset'

test.each([
  ['a chip that is visible from the start does not scroll the bar', 100, 300, 500, 0],
  ['a chip further right is scrolled to the right edge', 300, 300, 500, 58],
  ['never beyond the end', 450, 300, 500, 200],
  ['a bar that fits does not scroll', 200, 300, 280, 0],
])('%s', (_name, x, visibleWidth, contentWidth, offset) => {
  expect(getChipScrollOffset({ x, width: 50 }, visibleWidth, contentWidth)).toBe(offset)
})
