/*
 * Tests the amount field's validation inside a small form, and the hook that gathers the errors of
 * several fields. `startForm` keeps the value in state, so a typed amount goes out through
 * `onChange` and comes back as the new value. The tests compare two outputs: `codes`, the list of
 * reported results, and `shown()`, the error a user would see, which can stay undefined although a
 * failure was reported.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useState } from 'react'
import { max } from '../../validation/validators'
import { useFormValidation } from './useFormValidation'
import { useAmountFieldValidation } from './useAmountFieldValidation'

type Options = Parameters<typeof useAmountFieldValidation>[0]

const limits = { usd: { min: 100, max: 50_000 } }

/** A form that stores the amount that the field reports. `set` changes it from outside. */
function startForm(initial: number | null, options: Partial<Options> = {}) {
  const onChange = jest.fn()
  const codes: (string | undefined)[] = []
  // Spread order decides which options win: those of the latest rerender come before those given
  // to `startForm`, and these before the defaults. A rerender also replaces the props of the one
  // before it.
  const useForm = (changed: Partial<Options>) => {
    const [value, set] = useState<number | null | undefined>(initial)
    const field = useAmountFieldValidation({
      amount: { value, currency: 'usd' },
      minMaxMapByCurrency: limits,
      onValidate: (code) => codes.push(code),
      onChange: (amount) => {
        onChange(amount.value)
        set(amount.value)
      },
      ...options,
      ...changed,
    })
    return { ...field, set }
  }
  const { result, rerender } = renderHook(useForm, { initialProps: {} })
  return {
    codes,
    onChange,
    rerender,
    type: (amount: number) => act(() => result.current.onChangeCallback(amount)),
    set: (amount: number | null) => act(() => result.current.set(amount)),
    shown: () => result.current.validationError,
  }
}

// With a balance of 300 and a fee of 1, 301 exceeds the balance by itself, while 300 does so once
// the fee makes it 301. The 99 breaks both the minimum and the balance, and the minimum is
// reported.
test.each<[value: number | null, options: Partial<Options>, code: string | undefined]>([
  [null, {}, 'amount_required'],
  [99, { availableBalance: 50 }, 'amount_too_low'],
  [100, {}, undefined],
  [300, { availableBalance: 300 }, undefined],
  [301, { availableBalance: 300, fee: 1 }, 'amount_exceeds_balance'],
  [300, { availableBalance: 300, fee: 1 }, 'amount_with_fee_exceeds_balance'],
  [50_000, {}, undefined],
  [50_001, {}, 'amount_too_high'],
  [50_001, { amount: { value: 50_001, currency: 'JPY' } }, undefined],
  [250, { customValidators: [['not_that_much', max(200)]] }, 'not_that_much'],
])('%s with %j is reported as %s', (value, options, code) => {
  expect(startForm(value, options).codes).toEqual([code])
})

test('an error is shown once the amount has changed, and follows the balance from then on', () => {
  const { type, set, rerender, shown, codes, onChange } = startForm(null)
  expect([codes, shown()]).toEqual([['amount_required'], undefined])

  rerender({ availableBalance: 300 })
  type(200)
  // The second 200 equals the amount just validated, so it adds neither a code nor an `onChange`
  // call.
  type(200)
  expect([codes, onChange.mock.calls]).toEqual([
    ['amount_required', undefined],
    [[null], [200]],
  ])

  rerender({ availableBalance: 150 })
  expect(shown()).toBe('amount_exceeds_balance')
  rerender({ availableBalance: 200 })
  expect(shown()).toBeUndefined()
  // As another source currency does.
  set(null)
  expect(shown()).toBe('amount_required')
})

test('a value that the form stores only after the next one was typed does not come back', () => {
  const onChange = jest.fn()
  // This `onChange` replaces the form's own, so typed amounts are not stored until `set` hands
  // them back.
  const { type, set, codes } = startForm(null, { onChange })
  type(12)
  type(123)
  set(12)
  set(123)
  expect(onChange.mock.calls.map(([amount]) => amount.value)).toEqual([null, 12, 123])
  // Both typed amounts have come back by now, so this 12 counts as a change from outside and is
  // validated: 12 is under 100.
  set(12)
  expect(codes.at(-1)).toBe('amount_too_low')
})

test('an error that came with the value can be shown at once, except for some codes', () => {
  const forced = { forceValidationOnInitialValue: true }
  expect(startForm(20, forced).shown()).toBe('amount_too_low')
  const { shown, rerender } = startForm(400, { ...forced, skipInitialValidation: ['amount_too_high'] })
  // 400 is over the new maximum of 300, but that code is exempt before the first change.
  rerender({ minMaxMapByCurrency: { usd: { max: 300 } } })
  expect(shown()).toBeUndefined()
  rerender({ minMaxMapByCurrency: { usd: { min: 500 } } })
  expect(shown()).toBe('amount_too_low')
})

test('a form is invalid while one of its fields is', () => {
  const { result } = renderHook(() => useFormValidation())
  const report = (field: string, code?: string) => act(() => result.current.trackError(field)(code))
  report('amount', 'amount_required')
  report('internalNote', 'max_length_exceeded')
  report('amount')
  expect(result.current).toMatchObject({
    isFormInvalid: true,
    validationErrors: { internalNote: 'max_length_exceeded' },
  })
  // No code is left now, which also proves that the amount's was removed: the match above ignores
  // extra keys.
  report('internalNote')
  expect(result.current.isFormInvalid).toBe(false)
})
