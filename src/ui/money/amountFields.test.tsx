import { fireEvent, render, screen } from '@testing-library/react-native'
import { IntlProvider } from '@wisp/intl'
import { type ReactNode, useState } from 'react'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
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
beforeEach(() => onAmountChange.mockClear())

const field = () => screen.getByLabelText(/^Amount in/)
const reported = () => onAmountChange.mock.calls.flat() as number[]

test('the large input shows its controlled amount and reports minor units', () => {
  const draw = (amount: number, currency: string) => (
    <AmountInputPOS amount={amount} currency={currency} onAmountChange={onAmountChange} />
  )
  const { rerender } = render(draw(1250, 'usd'), { wrapper })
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

test.each([
  ['digits', 0, ['0.000', '0.0005', '0.00055'], '0.55'],
  ['deletions', 1234, ['12.3', '12.'], '0.12'],
])('%s that arrive faster than the field re-renders all count', (_, start, texts, shown) => {
  function Owner() {
    const [amount, setAmount] = useState(start)
    return <AmountInputPOS amount={amount} currency="usd" onAmountChange={setAmount} />
  }
  render(<Owner />, { wrapper })
  for (const text of texts) fireEvent.changeText(field(), text)
  expect(field().props.value).toBe(shown)
})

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

test('an amount beyond the safe integer range is not reported', () => {
  render(<AmountInputPOS amount={9_007_199_250_000_000} currency="usdc" onAmountChange={onAmountChange} />, {
    wrapper,
  })
  fireEvent.changeText(field(), `${field().props.value}0`)
  expect(reported()).toEqual([])
})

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

test('changing the currency keeps the number and reports the new amount', () => {
  const draw = (currency: string) => (
    <AmountInputRegular amount={1250} currency={currency} onAmountChange={onAmountChange} />
  )
  const { rerender } = render(draw('usd'), { wrapper })
  expect(reported()).toEqual([])
  rerender(draw('jpy'))
  expect(field().props.value).toBe('13')
  expect(reported()).toEqual([13])
})
