import { getChipScrollOffset } from './getChipScrollOffset'

test.each([
  ['one in the first width leaves the bar at its start', 100, 300, 500, 0],
  ['one further right comes to the right edge', 300, 300, 500, 58],
  ['never beyond the end', 450, 300, 500, 200],
  ['a bar that fits stays', 200, 300, 280, 0],
])('%s', (_name, x, visibleWidth, contentWidth, offset) => {
  expect(getChipScrollOffset({ x, width: 50 }, visibleWidth, contentWidth)).toBe(offset)
})
