/*
 * Runs the headless component against faked answers of the programs list, so that the query, the
 * duplicate check, the table builder and the messages are tested together. The small builders
 * write answers in the API's snake-case form, and `open` returns once the component has left its
 * loading state. The cases cover a full table, an empty one, three ways to an error, and the
 * report of a duplicate program.
 */
import { waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import { CardProgramLimitsHeadless } from './CardProgramLimitsHeadless'

const list = 'GET /v1/cardora_programs_list'
const prepaidCapability = 'card_cardora_fa_prepaid_card_holva_tarne'

/**
 * Without categories it sends null, not an empty list, which makes the limit one for all spending.
 */
const limit = (amount: number, interval: string, ...categories: string[]) => ({
  amount,
  interval,
  categories: categories.length > 0 ? categories : null,
})
const prepaid = (limits: object[], more: object = {}) => ({
  id: 'prepaid',
  capability: prepaidCapability,
  card_spending_limits: limits,
  card_spending_limits_currency: 'usd',
  ...more,
})
/**
 * Takes the currency from `prepaid` and replaces `id` and `capability`. `more` comes last, so a
 * test can still override each of them.
 */
const charge = (limits: object[], more: object = {}) => ({
  ...prepaid(limits),
  id: 'charge',
  capability: 'zorvak_card',
  ...more,
})

async function open(answer: unknown) {
  const logic = createTestLogic({ [list]: answer })
  const { result, rerender } = await logic.run(CardProgramLimitsHeadless, {
    cardCardoraCapability: prepaidCapability,
    token: tokenWith(),
  })
  await waitFor(() => expect(result.current?.status).not.toBe('loading'))
  return { ...logic, result, rerender }
}

// The charge program comes first in the answer, yet the prepaid column must lead. The two weekly
// limits name their categories in a different order and must still meet in one row.
test('the programs stand side by side, with one row for each limit', async () => {
  const cash = 'automated_cash_disburse'
  const { result } = await open({
    data: [
      charge([limit(300_000, 'monthly'), limit(100_000, 'daily'), limit(700, 'weekly', 'taxis', 'fuel')]),
      prepaid([
        limit(900, 'weekly', 'fuel', 'taxis'),
        limit(40_000, 'monthly', cash),
        limit(20_000, 'daily', cash),
        limit(1_000_000, 'all_time'),
        limit(5_000, 'per_authorization'),
        limit(50_000, 'daily'),
      ]),
    ],
  })
  if (result.current?.status !== 'success') throw new Error('No table')
  const { columns, rows } = result.current
  expect(columns.map(({ programId, label }) => [programId, label])).toEqual([
    ['prepaid', 'Prepaid card'],
    ['charge', 'Charge card'],
  ])
  const cells = rows.map(({ id, title, values }) => [
    id,
    title,
    ...values.map((cell) => cell?.formattedAmount),
  ])
  // Amounts arrive in cents, so 50_000 becomes $500.00. The monthly limit stands behind the ATM
  // rows because its kind is `categories`, the last one.
  expect(cells).toEqual([
    ['daily:', 'Daily limit', '$500.00', '$1,000.00'],
    ['per_authorization:', 'Per-authorisation limit', '$50.00', undefined],
    [`daily:${cash}`, 'ATM limit', '$200.00', undefined],
    [`monthly:${cash}`, 'ATM limit', '$400.00', undefined],
    ['monthly:', 'Monthly limit', undefined, '$3,000.00'],
    ['all_time:', 'All-time limit', '$10,000.00', undefined],
    ['weekly:fuel,taxis', 'Fuel and Taxis limit', '$9.00', '$7.00'],
  ])
  expect(rows[4]?.description).toBe('The maximum you can spend monthly.')
})

// The one program spends from a financial account but has another capability than the one asked
// for, so it gets no column.
test('a business without card programs has an empty table', async () => {
  const { result } = await open({ data: [prepaid([], { capability: 'card_cardora_fa_spend_card_tolvin' })] })
  expect(result.current).toEqual({ status: 'success', columns: [], rows: [] })
})

// In the first case the prepaid program does state its currency: one program with limits but no
// currency is enough to lose the whole table.
test.each([
  [
    'limits without a currency',
    {
      data: [
        prepaid([limit(1, 'daily')]),
        charge([limit(1, 'daily')], { card_spending_limits_currency: null }),
      ],
    },
  ],
  ['a refusal', refuse(403, { code: 'forbidden' })],
  ['no list', null],
])('%s: an error, without a report of its own', async (_name, answer) => {
  const { result, reports } = await open(answer)
  expect(result.current).toEqual({ status: 'error' })
  expect(reports.error).not.toHaveBeenCalled()
})

test('two programs of one type are reported once', async () => {
  const { result, reports, rerender } = await open({
    data: [prepaid([]), charge([]), charge([], { id: 'second' })],
  })
  // Another render with the same answer must not add a second report.
  await rerender()
  expect(result.current).toEqual({ status: 'error' })
  // The three programs have the types prepaid, charge and charge, which is two different types
  // among three.
  const extras = {
    programCount: 3,
    capabilities: [prepaidCapability, 'zorvak_card', 'zorvak_card'],
    hasDuplicateSupportedType: true,
  }
  expect(reports.error.mock.calls).toEqual([
    ['[CardProgramLimitsHeadless] Unexpected program enrollment', expect.objectContaining({ extras })],
  ])
})
