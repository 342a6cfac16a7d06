/*
 * Measures what it costs to type into two amount fields whose values live in the state of a large
 * form. Each timed round changes both fields, and `compare` sets these rounds against `typePlain`.
 * The figures go to `report`; the one assertion checks that the typing took effect, not how fast
 * it was.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import LumoButton from '@/ui/kit/LumoButton'
import AmountInputPOS from '@/ui/money/AmountInputPOS'
import AmountInputRegular from '@/ui/money/AmountInputRegular'
import { FormField } from '@/ui/money/FormField'
import { Plain } from './blank/Plain'
import { compare, report, time } from './report'
import { typePlain } from './typePlain'

const labels = Array.from({ length: 60 }, (_, index) => `Field ${index}`)

/** As screens are written: the amounts are the form's own state. */
function Form() {
  const [total, setTotal] = useState(0)
  const [tip, setTip] = useState(0)
  return (
    <>
      <AmountInputPOS amount={total} currency="usd" onAmountChange={setTotal} />
      <AmountInputRegular amount={tip} currency="usd" onAmountChange={setTip} />
      {labels.map((label) => (
        <FormField key={label} label={label}>
          <LumoButton size="small" label={label} />
        </FormField>
      ))}
    </>
  )
}

test('a digit typed into an amount renders the field alone', async () => {
  render(
    <>
      <Form />
      <Plain texts={10} />
    </>,
    { wrapper: ThemeProvider },
  )
  let round = 0
  // Alternates the text so that each round changes the state: round 0 types 12.34, round 1 types
  // 12.00, round 2 types 12.34 again.
  const typeAmounts = () => {
    const amount = round++ % 2 ? '12.00' : '12.34'
    const fields = screen.getAllByLabelText(/^Amount in/)
    return time(() => fields.forEach((field) => fireEvent.changeText(field, amount)))
  }
  const figures = await compare(400, typeAmounts, typePlain)
  // Holds only after an even number of rounds, when 12.00 was typed last.
  expect(screen.getAllByDisplayValue('12.00')).toHaveLength(2)
  report({
    what: `A digit in two amounts of a form with ${labels.length} fields`,
    unit: 'ms',
    ...figures,
  })
})
