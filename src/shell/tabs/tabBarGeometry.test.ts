/*
 * Checks the numbers behind the floating bar: its distance from the lower edge, its scale, and the
 * way from a finger's position to a tab. The layout is tested by a round trip, from a tab to its
 * place on the screen and back.
 */
import {
  getFloatingTabBarBottomOffset,
  getFloatingTabBarScale,
} from '@/navigation/tabs/floatingTabBarMetrics'
import { getGestureX, getIndicatorOffset, indexFromX, layOutTabBar } from './tabBarGeometry'

test('the bar floats clear of the phone’s lower edge', () => {
  // The values follow max(26, inset − 8): an inset of 34 gives 26, one of 48 gives 40.
  expect([undefined, 0, 34, 48].map(getFloatingTabBarBottomOffset)).toEqual([26, 26, 26, 40])
  // 300 of 400 gives 0.75; spare room never enlarges the bar, and a bar without width counts as
  // unscaled.
  const scales = [
    getFloatingTabBarScale(300, 400),
    getFloatingTabBarScale(500, 400),
    getFloatingTabBarScale(300, 0),
  ]
  expect(scales).toEqual([0.75, 1, 1])
})

test.each([
  ['a wide phone', 430, 3, true],
  ['one tab more', 393, 4, true],
  ['a narrow phone', 320, 4, true],
  ['a narrow phone with all tabs', 320, 5, false],
])('on %s the bar fits, and a finger finds the tab under it', (_phone, width, tabs, hasLabels) => {
  const layout = layOutTabBar(width, tabs, 2)
  expect(layout.hasLabels).toBe(hasLabels)
  // The bar shrinks around the window's centre, so its drawn left edge is not `pillLeft`. Rounding
  // absorbs floating-point error at the margin of 8.
  const left = width / 2 + (layout.pillLeft - width / 2) * layout.scale
  expect(Math.round(left)).toBeGreaterThanOrEqual(8)

  const middleOf = (index: number) => getIndicatorOffset(index, layout.tabWidth) + layout.tabWidth / 2
  // The inverse of `getGestureX`: it scales a position in the pill around the window's centre.
  const drawnAt = (pillX: number) => width / 2 + (layout.pillLeft + pillX - width / 2) * layout.scale
  const indices = Array.from({ length: tabs }, (_, index) => index)
  const findTab = (windowX: number) => indexFromX(getGestureX(windowX, width, layout), layout.tabWidth, tabs)
  expect(indices.map((index) => findTab(drawnAt(middleOf(index))))).toEqual(indices)
  // A finger beyond either end of the pill counts as on the first or last tab.
  expect([findTab(0), findTab(width)]).toEqual([0, tabs - 1])
})
