/*
 * Checks the rows that `getSummaryRows` builds from a charge or a guest, with amounts formatted by
 * a test intl. The table covers the rows that depend on fees and refunds; the last test pins down
 * a whole summary.
 */
import type { PaymentChargeFragment } from '@/ui/records/payment/queries/paymentChargeFragment.generated'
import { createTestIntl } from '@wisp/intl/createTestIntl'
import { getSummaryRows } from './getSummaryRows'

const intl = createTestIntl()

/**
 * Starts with no record at all, so each test adds just the one it is about.
 */
const nobody = { paymentIntent: null, charge: null, paymentRecord: null, customer: null, guestCustomer: null }

/** A partial charge with the fields that the summary reads. */
const charge = (more: Partial<PaymentChargeFragment>) =>
  ({
    id: 'ch_1',
    amount: 1000,
    currency: 'usd',
    created: 0,
    captured: true,
    ...more,
  }) as PaymentChargeFragment

const fee = (type: string | null, description: string | null) => ({
  amount: 30,
  currency: 'usd',
  type,
  description,
})
/**
 * The total of 59 differs from the 30 of a single fee, so the expected value tells which of the
 * two was shown.
 */
const taken = (details: ReturnType<typeof fee>[] | null, total = 59) => ({
  balanceTransaction: { id: 'txn_1', fee: total, currency: 'usd', feeDetails: details },
})

// A fee row takes the label of a known type such as `tax`, else the fee's description, else plain
// "Fee".
test.each<[string, Partial<PaymentChargeFragment>, [string, string][]]>([
  [
    'one row for each fee',
    taken([fee('tax', null), fee('levy', 'Levy'), fee('levy', null)]),
    [
      ['Tax', '$0.30'],
      ['Levy', '$0.30'],
      ['Fee', '$0.30'],
    ],
  ],
  ['the total fee when there is no breakdown', taken([]), [['Fee', '$0.59']]],
  ['no row for a zero fee', taken(null, 0), []],
  ['the refunded amount', { amountRefunded: 400 }, [['Refunded', '$4.00']]],
])('a summary has %s', (_name, more, expected) => {
  const rows = getSummaryRows(intl, { ...nobody, id: 'ch_1', charge: charge(more) })
  // Cuts off the first and last rows, the status and the id, so that only the rows in between are
  // compared.
  expect(rows.slice(1, -1).map(({ label, value }) => [label, value])).toEqual(expected)
})

test('a payment with only a guest shows a status, the guest and its id', () => {
  const guestCustomer = {
    id: 'gcus_1',
    created: 1,
    livemode: true,
    contact: { name: 'Gil', email: '', phone: null, address: null },
    paymentMethod: null,
  }
  // The guest's e-mail is an empty string, not null, and must still give way to the name.
  expect(getSummaryRows(intl, { ...nobody, id: 'pi_1', guestCustomer })).toEqual([
    { label: 'Status', value: 'Incomplete' },
    { label: 'Customer', value: 'Gil', badge: { type: 'neutral', label: 'Guest' } },
    { label: 'ID', value: 'pi_1' },
  ])
})
