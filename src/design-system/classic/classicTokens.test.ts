/*
 * Checks the classic colours and the helpers that read them. The contrast tests pick many tokens
 * by the start of their name, so a new token that matches is tested without being listed. For
 * these, a token becomes an rgba string, then hex, then a luminance, and two luminances give a
 * ratio.
 */
import { rgbaToHex, withAlpha } from './colorValues'
import { isWispColor, wispColor } from './wispColor'
import { type WispColorToken, wispColors } from './wispColors'

/**
 * Relative luminance as in WCAG, from 0 for black to 1 for white. The hex form has no alpha, so a
 * translucent colour is measured as if it were opaque.
 */
function luminance(token: WispColorToken, isDark: boolean): number {
  const hex = rgbaToHex(wispColor(token, isDark))
  // The offsets step over the "#": "#14134e" gives 14, 13 and 4e, which are 20, 19 and 78 before
  // the division.
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => {
    const part = parseInt(hex.slice(start, start + 2), 16) / 255
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/**
 * Runs from 1 for equal colours to 21 for black and white: (1 + 0.05) / (0 + 0.05). Sorting first
 * makes the order of the two tokens irrelevant.
 */
function contrast(a: WispColorToken, b: WispColorToken, isDark: boolean): number {
  const [dark = 0, light = 0] = [luminance(a, isDark), luminance(b, isDark)].sort((x, y) => x - y)
  return (light + 0.05) / (dark + 0.05)
}

const tokens = Object.keys(wispColors) as WispColorToken[]
const startingWith = (start: string) => tokens.filter((token) => token.startsWith(start))
const onPages = ['color.background.surface', 'color.background.offset'] as const

/** Each text colour paired with the backgrounds it is used on. */
const pairs: [WispColorToken, WispColorToken][] = [
  ...startingWith('color.text')
    .filter((token) => !/onAction|onFeedback|form/.test(token))
    .flatMap((text) => onPages.map((page): [WispColorToken, WispColorToken] => [text, page])),
  ...startingWith('color.text.onFeedback').map((text): [WispColorToken, WispColorToken] => [
    text,
    text.replace('text.onFeedback', 'background.feedback') as WispColorToken,
  ]),
  ...startingWith('color.text.onAction').map((text): [WispColorToken, WispColorToken] => [
    text,
    text.replace('text.onAction', 'background.action') as WispColorToken,
  ]),
  ['color.text.form', 'color.background.form'],
  ['color.text.form.placeholder', 'color.background.form'],
  ['color.neutral.0', 'color.brand.500'],
  ['color.neutral.0', 'color.feedback.critical.500'],
  ['color.neutral.500', 'color.neutral.25'],
  ['color.neutral.600', 'color.neutral.25'],
  ['color.brand.600', 'color.brand.25'],
  ['color.feedback.info.600', 'color.feedback.info.25'],
  ['color.feedback.attention.600', 'color.feedback.attention.25'],
  ['color.feedback.success.600', 'color.feedback.success.25'],
  ['color.feedback.critical.600', 'color.feedback.critical.25'],
  ['color.feedback.success.500', 'color.background.surface'],
  ['color.hue.gray.500', 'color.background.surface'],
]

describe.each([
  ['light', false],
  ['dark', true],
])('the %s theme', (_, isDark) => {
  test('text has enough contrast on every background it is used on', () => {
    // Keeps the failing pairs with their ratios instead of a count, so a failed test names the
    // colours to change.
    const tooFaint = pairs
      .map(([text, background]) => ({ text, background, contrast: contrast(text, background, isDark) }))
      // A pressed button is seen for a moment only.
      .filter(({ text, contrast: found }) => found < (text.endsWith('.pressed') ? 3 : 4.5))
    expect(tooFaint).toEqual([])
  })

  test('icons and charts stand out from the page', () => {
    // Tokens for use on action and feedback backgrounds are left out, as the page is not what they
    // are drawn on.
    const drawn = [...startingWith('color.icon'), ...startingWith('color.chart')].filter(
      (token) => !/\.on(Action|Feedback)/.test(token),
    )
    expect(drawn.filter((token) => contrast(token, 'color.background.surface', isDark) < 3)).toEqual([])
  })
})

// Every plain object inherits "toString", so a lookup that did not ask for own keys would accept
// it.
test('only tokens in the table count as colours', () => {
  expect(isWispColor('color.text')).toBe(true)
  expect(isWispColor('color.text.pressed')).toBe(false)
  expect(isWispColor('toString')).toBe(false)
  expect(wispColor('color.unknown', true)).toBeUndefined()
})

// The alpha is clamped to the range 0 to 1, so 2 becomes 1 and -1 becomes 0. Other notations come
// back as they were.
test.each([
  ['rgba(10, 20, 30, 1)', 0.5, 'rgba(10, 20, 30, 0.5)'],
  ['rgba(10,20,30,1)', 2, 'rgba(10, 20, 30, 1)'],
  ['rgba(10, 20, 30, 1)', -1, 'rgba(10, 20, 30, 0)'],
  ['rgb(10, 20, 30)', 0.5, 'rgb(10, 20, 30)'],
  ['#FFFFFF', 0.5, '#FFFFFF'],
])('%s at alpha %s is %s', (color, alpha, result) => {
  expect(withAlpha(color, alpha)).toBe(result)
})

// Channels are rounded and then capped: 1.5 becomes 02, and 300 becomes 255, which is ff.
test.each([
  ['rgba(20, 19, 78, 0.32)', '#14134e'],
  ['rgb(255, 0, 7)', '#ff0007'],
  ['rgb( 300 ,0,0 )', '#ff0000'],
  ['rgba(1.5, 2, 3)', '#020203'],
])('%s is %s in hex', (color, hex) => {
  expect(rgbaToHex(color)).toBe(hex)
})

// Hex input, a negative number, a percentage and a missing channel all throw, rather than give a
// wrong colour.
test.each(['#ffffff', 'rgb(-1, 0, 0)', 'rgb(10%, 0, 0)', 'rgb(1, 2)'])('%s has no hex', (color) => {
  expect(() => rgbaToHex(color)).toThrow(`Invalid RGBA string format: ${color}`)
})
