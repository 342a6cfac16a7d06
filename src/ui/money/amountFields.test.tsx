/*
 * Renders the two amount inputs inside the theme and language they need, and checks both the text
 * they show and the minor units they report. The large input is driven through a simulated phone
 * field at several typing paces, since keys may arrive before an earlier one is rendered. One mock
 * collects the amounts: some tests pass it straight to the input, while the owner components call
 * it on each render with the amount they hold.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Platform } from 'react-native'
import { IntlProvider } from '@wisp/intl'
import { type ReactNode, useState } from 'react'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { createPhoneTextField, typingPaces } from '@/testing/phoneTextField'
import { testIntlConfig } from '@/wisp/intl/testIntlConfig'
import AmountInputPOS from './AmountInputPOS'
import AmountInputRegular from './AmountInputRegular'

const config = testIntlConfig('en-US')
const wrapper = ({ children }: { children: ReactNode }) => (
  <ThemeProvider>
    <IntlProvider config={config}>{children}</IntlProvider>
  </ThemeProvider>
)
const onAmountChange = jest.fn()
// Without this, the exact lists expected from `reported` would include amounts from earlier tests.
beforeEach(() => onAmountChange.mockClear())

/**
 * Throws if two inputs match, so a test that draws in a loop has to unmount before the next round.
 */
const field = () => screen.getByLabelText(/^Amount in/)
const reported = () => onAmountChange.mock.calls.flat() as number[]

test('the large input shows its controlled amount and reports minor units', () => {
  const draw = (amount: number, currency: string) => (
    <AmountInputPOS amount={amount} currency={currency} onAmountChange={onAmountChange} />
  )
  const { rerender } = render(draw(1250, 'usd'), { wrapper })
  // No owner takes the new amount here, so the field goes on showing 12.50 although 12_505 was
  // reported.
  fireEvent.changeText(field(), '12.505')
  expect(field().props.value).toBe('12.50')
  // Two of a stablecoin's six decimals are shown.
  rerender(draw(1_230_000, 'usdc'))
  expect(field().props.value).toBe('1.23')
  fireEvent.changeText(field(), '1.00')
  rerender(draw(1234, 'jpy'))
  expect(field().props.value).toBe('1,234')
  expect(reported()).toEqual([12_505, 1_000_000])
})

type OwnerProps = {
  start?: number
  currency?: string
  isPrefilled?: boolean
  accept?: (amount: number) => number
}

/**
 * Reports during render, so the last report is the amount after `accept`, not the one the input
 * proposed. The state stays undefined until the first change: until then `start` may still change
 * from outside, and `isPrefilled` holds.
 */
function Owner({ start = 0, currency = 'usd', isPrefilled = false, accept = (next) => next }: OwnerProps) {
  const [amount, setAmount] = useState<number>()
  onAmountChange(amount ?? start)
  return (
    <AmountInputPOS
      amount={amount ?? start}
      isPrefilled={isPrefilled && amount === undefined}
      currency={currency}
      onAmountChange={(next) => setAmount(accept(next))}
    />
  )
}

// Digits shift in from the right: in the third row 123 becomes 12, 1, 14, 145 and finally 14,
// shown as 0.14. A digit replaces a prefilled amount, but a deletion edits it and ends the
// prefill, so 5000 goes to 500 and then 5001. For the stablecoin 12 means 0.12, which is 120_000
// in six decimals. In the last row the owner refuses to go above 99_999, and the field has to
// follow.
test.each<[keys: string, props: OwnerProps, shown: string, amount: number]>([
  ['12345', {}, '123.45', 12_345],
  ['100000', {}, '1,000.00', 100_000],
  ['123⌫⌫45⌫', {}, '0.14', 14],
  ['⌫⌫⌫', { start: 123_456 }, '1.23', 123],
  ['⌫⌫⌫⌫5', { start: 1234 }, '0.05', 5],
  ['12', { start: 5000, isPrefilled: true }, '0.12', 12],
  ['⌫1', { start: 5000, isPrefilled: true }, '50.01', 5001],
  ['1234567', { currency: 'jpy' }, '1,234,567', 1_234_567],
  ['12345', { currency: 'kwd' }, '12.345', 12_345],
  ['١٢٣⌫٤٥۶७', { currency: 'kwd' }, '124.567', 124_567],
  ['12', { currency: 'usdc', start: 32_500_001, isPrefilled: true }, '0.12', 120_000],
  ['123', { start: 99_999, accept: (next) => Math.min(next, 99_999) }, '999.99', 99_999],
])('%s in the large input with %j is %s at any pace', (keys, props, shown, amount) => {
  for (const pace of typingPaces) {
    const { unmount } = render(<Owner {...props} />, { wrapper })
    const phone = createPhoneTextField(field, pace)
    phone.type(keys)
    const end = shown.length
    // An empty selection at the end of the text shows that the caret followed the formatting.
    expect({ ...phone.read(), amount: reported().at(-1) }).toEqual({ text: shown, start: end, end, amount })
    unmount()
  }
})

test.each([
  ['⌫', 18],
  ['5', 1875],
  ['⌫5⌫⌫2', 12],
])('%s joins the amount that another field has set, at any pace', (keys, amount) => {
  for (const pace of typingPaces) {
    const draw = (start: number) => <Owner start={start} currency="jpy" />
    const { rerender, unmount } = render(draw(0), { wrapper })
    // Leaves several older texts that a key could be matched with. After a deletion "18" is one
    // edit away from both "1" and "187", and the newer must win: read as an 8 added to "1", it
    // would give 1878 instead of 18.
    for (const start of [1, 19, 187]) rerender(draw(start))
    createPhoneTextField(field, pace).type(keys)
    expect(reported().at(-1)).toBe(amount)
    unmount()
  }
})

// The text has eight characters, with the point at index 5. Replacing the 3 by a 9 gives 1,294.50,
// and the 5 then makes 12,945.05. Deleting ".50" leaves the digits 1234, so 12.34, and then
// 123.45. A pasted 12 is read as 12.00, unlike a typed one. In the last row the caret's place has
// no effect: the 7 goes to the end.
test.each<[does: string, selected: [start: number, end: number], entered: string, shown: string]>([
  ['a key replaces all of it', [0, 8], '7', '0.75'],
  ['a key replaces one digit', [3, 4], '9', '12,945.05'],
  ['a deletion takes the selected digits', [5, 8], '⌫', '123.45'],
  ['so does one of the cents without their point', [6, 8], '⌫', '123.45'],
  ['a pasted amount replaces all of it', [0, 8], '12', '120.05'],
  ['a pasted amount replaces what stands before it', [8, 8], '1,250', '12,500.05'],
  ['a key before the last digit comes after it', [7, 7], '7', '123,450.75'],
])('in the large input with 1,234.50, %s, and a 5 joins it', (_, selected, entered, shown) => {
  // The final 5 has to join the new amount whether or not the field has already received the
  // formatted text.
  for (const rendersBetween of [false, true]) {
    const { unmount } = render(<Owner start={123_450} />, { wrapper })
    const phone = createPhoneTextField(field)
    phone.select(...selected)
    if (selected[0] < selected[1]) phone.deliver()
    phone.enter(entered)
    if (rendersBetween) phone.deliver()
    phone.enter('5')
    phone.deliver()
    expect(phone.read().text).toBe(shown)
    unmount()
  }
})

// After the extra 0, the amount 12_345_000 could be shown with three decimals, but the field keeps
// four. Dropping one while typing would undo the key that was just pressed.
test('the large input shows extra decimals when the amount has them, until it is emptied', () => {
  function Owner() {
    const [amount, setAmount] = useState(1_234_500)
    onAmountChange(amount)
    return <AmountInputPOS amount={amount} currency="usdc" onAmountChange={setAmount} />
  }
  render(<Owner />, { wrapper })
  const type = (text: string) => {
    fireEvent.changeText(field(), text)
    return [field().props.value as string, reported().at(-1)]
  }
  expect(field().props.value).toBe('1.2345')
  expect(type('1.23450')).toEqual(['12.3450', 12_345_000])
  expect(type('')).toEqual(['0.00', 0])
})

// The starting amount is still a safe integer. One more digit gives 9,007,199,250,000 in the two
// decimals shown, which is safe too, but not once it is scaled to six.
test('an amount beyond the safe integer range is not reported', () => {
  render(<AmountInputPOS amount={9_007_199_250_000_000} currency="usdc" onAmountChange={onAmountChange} />, {
    wrapper,
  })
  fireEvent.changeText(field(), `${field().props.value}0`)
  expect(reported()).toEqual([])
})

// The 99 from outside is ignored, even after the blur, which formats the typed text and reports
// its amount once more. Hence the pairs in the expected reports. A zero ends up as an empty field,
// so that the placeholder can show.
test('the regular input keeps its own text until it loses focus', () => {
  const draw = (amount: number) => (
    <AmountInputRegular amount={amount} currency="usd" placeholder="0.00" onAmountChange={onAmountChange} />
  )
  const { rerender } = render(draw(0), { wrapper })
  expect(field().props.value).toBe('')
  fireEvent.changeText(field(), '1250.5')
  rerender(draw(99))
  expect(field().props.value).toBe('1250.5')
  fireEvent(field(), 'blur')
  expect(field().props.value).toBe('1,250.50')
  fireEvent.changeText(field(), '0')
  fireEvent(field(), 'blur')
  expect(field().props.value).toBe('')
  expect(reported()).toEqual([125_050, 125_050, 0, 0])
})

test('leaving the regular input at once keeps the last digit', () => {
  render(<AmountInputRegular amount={0} currency="usd" onAmountChange={onAmountChange} />, { wrapper })
  // A single `act` holds back rendering until all three events are handled, so the blur can't rely
  // on the text of the last render.
  act(() => {
    fireEvent.changeText(field(), '12.5')
    fireEvent.changeText(field(), '12.57')
    fireEvent(field(), 'blur')
  })
  expect([field().props.value, reported().at(-1)]).toEqual(['12.57', 1257])
})

// The 12.50 dollars round to 13 yen, yet return as 12.50 because nobody typed in between, and a
// blur doesn't count as typing. Once 14 is typed, that is the number to keep, so it becomes 14.00.
test('changing the currency keeps the number that was typed and reports the new amount', () => {
  const draw = (currency: string) => (
    <AmountInputRegular amount={1250} currency={currency} onAmountChange={onAmountChange} />
  )
  const { rerender } = render(draw('usd'), { wrapper })
  expect(reported()).toEqual([])
  rerender(draw('jpy'))
  expect(field().props.value).toBe('13')
  fireEvent(field(), 'blur')
  rerender(draw('usd'))
  expect(field().props.value).toBe('12.50')
  rerender(draw('jpy'))
  fireEvent.changeText(field(), '14')
  rerender(draw('usd'))
  expect(field().props.value).toBe('14.00')
  expect(reported()).toEqual([13, 13, 1250, 13, 14, 1400])
})

// TalkBack reads the value instead of the label, and then the hint. VoiceOver reads all three.
test.each([
  ['android', 'Amount in USD'],
  ['ios', undefined],
] as const)('on %s, the hint of an amount is %s', (system, hint) => {
  const platform = jest.replaceProperty(Platform, 'OS', system)
  render(
    <>
      <AmountInputPOS amount={1250} currency="usd" onAmountChange={onAmountChange} />
      <AmountInputRegular amount={1250} currency="usd" onAmountChange={onAmountChange} />
    </>,
    { wrapper },
  )
  // Restored before the expectations, so a failing one can't leave the wrong system set for later
  // tests.
  platform.restore()
  const hints = screen.getAllByLabelText('Amount in USD').map(({ props }) => props.accessibilityHint)
  expect(hints).toEqual([hint, hint])
})
