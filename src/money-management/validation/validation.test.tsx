/*
 * Tests the checks, the validator built from them and the recipient validation. The checks run
 * through one table, which lists values that must pass and values that must fail. The recipient is
 * tested first as a plain function, then through the hook, where rerenders stand for edits and
 * `validate` for a submission.
 */
import { act, renderHook } from '@testing-library/react-native'
import { createTestIntl } from '@wisp/intl/createTestIntl'
import { isValidRecipientEmail, useRecipientValidation, validateRecipient } from './recipientValidation'
import {
  asciiOnly,
  type Check,
  createValidator,
  every,
  isEmail,
  max,
  maxLength,
  min,
  minLength,
  required,
  some,
  when,
} from './validators'

const intl = createTestIntl()

// `Check<never>` is a type that checks of numbers and of texts both fit, so they can share a
// table; the values are cast to match.
test.each<[string, Check<never>, passing: unknown[], failing: unknown[]]>([
  ['required', required(), [' ', 0, false], [null, undefined, '']],
  ['min', min(5), [undefined, 5], [4]],
  ['max', max(5), [null, 5], [6]],
  ['minLength', minLength(2), [undefined, 'ab'], ['a', '']],
  ['maxLength', maxLength(2), [null, 'ab'], ['abc']],
  ['asciiOnly', asciiOnly(), ['', 'aZ9', null], ['a b', 'a-b', 'é', 'a\n']],
  [
    'isEmail',
    isEmail(),
    ['', null, 'a@b.co', 'a@b..co', 'a@b.c.d'],
    ['a@b', 'a@b.', 'a@b@c.co', 'a @b.co', 'a@b.co\n'],
  ],
  ['every', every(min(1), max(3)), [1, 3], [0, 4]],
  ['every of none', every(), [0], []],
  ['some', some(max(1), min(3)), [1, 3], [2]],
  ['some of none', some(), [], [0]],
  ['when', when(true, min(1)), [1], [0]],
  ['when not', when(0, min(1)), [0], []],
])('%s', (_, passes, passing, failing) => {
  // Filtering for the wrong answers, rather than asserting a boolean, makes a failure print the
  // values concerned.
  expect(passing.filter((value) => !passes(value as never))).toEqual([])
  expect(failing.filter((value) => passes(value as never))).toEqual([])
})

test('a validator stops at the first rule that fails', () => {
  const second = jest.fn(() => false)
  const validate = createValidator<number>(['too_low', min(1)], ['refused', second])
  // 0 fails `min(1)`, so the second check must not run; 1 passes it and reaches the second.
  expect(validate(0)).toBe('too_low')
  expect(second).not.toHaveBeenCalled()
  expect(validate(1)).toBe('refused')
  expect(createValidator()(0)).toBeUndefined()
})

const valid = { email: 'ada@example.com', displayName: '', country: 'US' }

test.each<[Partial<Parameters<typeof validateRecipient>[0]>, isValid: boolean, errors: string[]]>([
  [{}, true, []],
  [{ displayName: null }, true, []],
  [{ displayName: 'a'.repeat(1000) }, true, []],
  [{ displayName: 'a'.repeat(1001) }, false, ['displayName']],
  [{ displayName: ' ' }, false, ['displayName']],
  [{ email: ' ' }, false, ['email']],
  [{ email: ' ada@example.com' }, false, ['email']],
  [{ country: '' }, false, []],
])('a recipient with %j', (changes, isValid, errors) => {
  const values = { ...valid, ...changes }
  const result = validateRecipient(values, intl, new Set(['email', 'displayName']))
  expect(result.isValid).toBe(isValid)
  expect(Object.keys(result.errors)).toEqual(errors)
  // With no fields checked the verdict stays the same and the messages disappear.
  expect(validateRecipient(values, intl, null)).toEqual({ isValid, errors: {} })
})

test('a form shows its errors from the first attempt on', () => {
  const bad = { ...valid, email: 'ada' }
  const { result, rerender } = renderHook(useRecipientValidation, { initialProps: bad })
  expect(result.current).toMatchObject({ isValid: false, errors: {} })

  const shown = { isValid: false, errors: { email: 'Enter a valid email address' } }
  let submitted: unknown
  act(() => {
    submitted = result.current.validate(bad)
  })
  expect(submitted).toEqual(shown)
  expect(result.current).toMatchObject(shown)

  rerender(valid)
  expect(result.current).toMatchObject({ isValid: true, errors: {} })
  // No further `validate` call is needed: the email stays checked, so its error returns with the
  // bad value.
  rerender(bad)
  expect(result.current).toMatchObject(shown)
})

test('a search text is an address only without blanks around it', () => {
  expect(isValidRecipientEmail('ada@example.com')).toBe(true)
  expect(isValidRecipientEmail(' ada@example.com')).toBe(false)
  // `isEmail` alone would pass the empty text.
  expect(isValidRecipientEmail('')).toBe(false)
})
