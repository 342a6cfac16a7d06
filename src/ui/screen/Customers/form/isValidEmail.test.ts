/*
 * Pins the borderline cases of `isValidEmail`: outer spaces pass, for example, but inner ones do
 * not.
 */
import { isValidEmail } from './isValidEmail'

test.each(['a@b.c', ' a@b.c ', 'a@b..c'])('%j is accepted', (text) => {
  expect(isValidEmail(text)).toBe(true)
})

test.each(['ab.c', '@b.c', 'a@@b.c', 'a@bc', 'a@.b.c', 'a@b.c.', 'a b@c.d', '<a@b.c>'])(
  '%j is not',
  (text) => {
    expect(isValidEmail(text)).toBe(false)
  },
)
