/*
 * Checks the scaled sizes with and without a limit.
 */
import { scaleTextStyle } from './scaleTextStyle'

// A limit of 1.2 gives 10 × 1.2 = 12 and 15 × 1.2 = 18.
test.each([
  [{}, 20, 30],
  [{ maxFontSizeMultiplier: 1.2 }, 12, 18],
  [{ maxFontSizeMultiplier: 3 }, 20, 30],
  [{ maxFontSizeMultiplier: 0 }, 20, 30],
  [{ allowFontScaling: false }, 10, 15],
])('at twice the size, a text with %j has size %d and line height %d', (props, fontSize, lineHeight) => {
  expect(scaleTextStyle({ fontSize: 10, lineHeight: 15 }, props, 2)).toEqual({ fontSize, lineHeight })
})
