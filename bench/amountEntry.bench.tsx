import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import LumoButton from '@/ui/kit/LumoButton'
import AmountInputPOS from '@/ui/money/AmountInputPOS'
import AmountInputRegular from '@/ui/money/AmountInputRegular'
import { FormField } from '@/ui/money/FormField'
import { median, report } from './report'

const ROUNDS = 60
const WARM_UP = 20
const labels = Array.from({ length: 60 }, (_, index) => `Field ${index}`)

type Input = typeof AmountInputPOS | typeof AmountInputRegular

/** As screens are written: the amount is the form's own state. */
function Form({ input: Input, fields }: { input: Input; fields: string[] }) {
  const [amount, setAmount] = useState(0)
  return (
    <>
      <Input amount={amount} currency="usd" onAmountChange={setAmount} />
      {fields.map((label) => (
        <FormField key={label} label={label}>
          <LumoButton size="small" label={label} />
        </FormField>
      ))}
    </>
  )
}

/** From the key to the drawn text. */
function measure(input: Input, fields: string[]): number {
  const { unmount } = render(<Form input={input} fields={fields} />, { wrapper: ThemeProvider })
  const times = Array.from({ length: ROUNDS }, (_, round) => {
    const field = screen.getByLabelText(/^Amount in/)
    const start = process.hrtime.bigint()
    fireEvent.changeText(field, round % 2 ? '12.00' : '12.34')
    return Number(process.hrtime.bigint() - start) / 1e6
  })
  unmount()
  return median(times.slice(WARM_UP))
}

test.each([
  ['a large amount', AmountInputPOS],
  ['an amount field', AmountInputRegular],
] as const)('a digit typed into %s renders the field alone', (name, input) => {
  report({
    what: `A digit in ${name}, in a form of ${labels.length} fields against none`,
    ours: measure(input, labels),
    baseline: measure(input, []),
    unit: 'ms',
    atMost: 1.5,
  })
})
