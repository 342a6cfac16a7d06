/*
 * Renders the payout lists and a single payout row through renderScreen, with list requests
 * answered by handlers keyed on method and path. The tests follow one chain: a page request, the
 * rows it yields, the next page asked for by cursor, and the route params a pressed row hands to
 * the detail. Both looks run through the same paging test.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { PayoutListItem } from '@/ui/records/payout/PayoutListItem'
import { refuse, type TestRequest } from '@wisp/data/testing'
import { NewPayoutsList, PayoutsList } from './PayoutsList'

const list = 'GET /v1/payouts'
const now = Date.UTC(2026, 5, 15, 18)
/**
 * Seconds, the unit of the payout fields, while now stays in milliseconds. Months count from 0, so
 * 5 is June and the row shows the 10th.
 */
const arrival = Date.UTC(2026, 5, 10) / 1000
const at = '/balances/activity'

const payout = (id: string, amount: number, more: object = {}) => ({
  id,
  amount,
  currency: 'usd',
  created: arrival,
  arrival_date: arrival,
  method: 'standard',
  status: 'paid',
  type: 'bank_account',
  bank_account: { id: 'ba_1', bank_name: 'Hudson', last4: '6789' },
  ...more,
})

test.each([
  ['classic', PayoutsList, 'payouts-list-screen'],
  ['2026', NewPayoutsList, 'new-payouts-list-screen'],
] as const)('the %s list loads pages of its own size and opens a payout', async (look, List, testID) => {
  // The cursor picks the page: without starting_after come po_1 and po_2 with more to follow, with
  // it comes po_3 as the last.
  const pages = ({ input }: TestRequest) =>
    input.starting_after
      ? { data: [payout('po_3', -300, { sent_out_of_band: true })], has_more: false }
      : { data: [payout('po_1', 100), payout('po_2', -200)], has_more: true }
  const app = await renderScreen(<List limit={2} />, { look, at, now, answers: { [list]: pages } })
  await screen.findByText('Withdrawn')
  expect(screen.getAllByText('Payout to Hudson •••• 6789')).toHaveLength(2)

  fireEvent(screen.getByTestId(testID), 'endReached')
  await screen.findByText('-$3.00')
  // Three rows are loaded but two match, because po_3 was sent out of band and shows neither word
  // despite its paid status.
  expect(screen.getAllByText(/Paid|Withdrawn/)).toHaveLength(2)
  // The array must match in length too, so a third request would fail here. The cursor is the id
  // of the last row loaded.
  expect(app.requests(list).map(({ input }) => input)).toMatchObject([
    { limit: '2' },
    { limit: '2', starting_after: 'po_2' },
  ])

  fireEvent.press(screen.getByText('-$2.00'))
  expect(app.pathname()).toBe('/balances/payout/po_2')
  expect(app.params()).toEqual({ payoutId: 'po_2', amount: '-200', currency: 'usd' })
})

test('an empty list says so', async () => {
  await renderScreen(<PayoutsList />, { at, answers: { [list]: { data: [], has_more: false } } })
  expect(await screen.findByText('No payouts yet')).toBeOnTheScreen()
})

test('a list that fails to load can be tried again', async () => {
  const app = await renderScreen(<PayoutsList />, {
    at,
    answers: { [list]: refuse(500, { message: 'Down' }) },
  })
  await screen.findByText('Something went wrong')
  // The new answer has to be in place before the press, which sends the request again.
  app.serve({ [list]: { data: [payout('po_1', 100)], has_more: false } })
  fireEvent.press(screen.getByText('Try again'))
  expect(await screen.findByText('$1.00')).toBeOnTheScreen()
})

test('a raw record tells the detail whether it is automatic', async () => {
  const raw = {
    id: 'po_1',
    amount: 500,
    currency: 'usd',
    arrivalDate: arrival,
    status: 'canceled',
    automatic: false,
  }
  const beforeNavigate = jest.fn()
  const app = await renderScreen(<PayoutListItem payout={raw} beforeNavigate={beforeNavigate} />, { now })
  fireEvent.press(screen.getByText('Jun\u00A010'))
  expect(beforeNavigate).toHaveBeenCalledTimes(1)
  // Route params are text, so the boolean false arrives as 'false'.
  expect(app.params()).toMatchObject({ payoutId: 'po_1', automatic: 'false' })
})
