/*
 * Covers VLFA transactions from the row data up to the screens. A table checks the texts and route
 * parameters made from single rows; the list tests then run once per look against served reports,
 * with paging, filters and retries; the last test renders the detail view alone. Within a list
 * test, `app.serve` changes the answer for later requests, so it has to come before the press or
 * scroll that sends them.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native'
import { loseConnection } from '@wisp/data/testing'
import { useIntl } from '@wisp/intl'
import type { TransactionListRow } from '@/money-management'
import { executeDataStory, reportOf, transactionRow } from '@/money-management/transactions/testReports'
import { renderScreen } from '@/testing/renderScreen'
import { VLFAActivityDetailUi } from './VLFAActivityDetailUi'
import { getVLFATransactionListItemData } from './vlfaRows'
import { NewVLFATransactionsActivity, VLFATransactionsActivity } from './VLFATransactionsActivity'

/**
 * With the fixture's amount of 12.50 this is labelled "Revenue share", but with an amount of 0
 * "Zorvak fee": the label depends on the amount too.
 */
const fee = { category: 'zorvak_fee', flow_type: 'fee_transaction', description: 'V2 Aff Rewards, March' }

// Each case overrides fields of a default row and lists just the results that matter to it. USDC
// counts six decimals, so 1.000001 becomes 1000001, while 1.005 dollars must round up to 101 cents
// despite binary fractions.
it.each<[Partial<TransactionListRow>, object]>([
  [
    {},
    {
      displayAmount: '+$12.50',
      formattedTime: 'Mar 6, 2024 UTC',
      secondaryLine: 'Quay Hotel',
      detailRouteParams: { amountValue: '1250', amountCurrency: 'usd' },
    },
  ],
  [
    { amount: '-0.125' },
    { displayAmount: '$0.12', isCredit: false, detailRouteParams: { amountValue: '-12' } },
  ],
  [{ amount: '1.000001', currency: 'USDC' }, { detailRouteParams: { amountValue: '1000001' } }],
  [{ amount: '1.005' }, { detailRouteParams: { amountValue: '101' } }],
  [{ amount: '0' }, { displayAmount: '$0.00' }],
  [{ amount: '' }, { displayAmount: '—' }],
  [{ currency: '' }, { displayAmount: '—' }],
  [{ posted_at: '' }, { formattedTime: 'Mar 5, 2024 UTC' }],
  [{ posted_at: '', created: '0' }, { formattedTime: '—' }],
  [{ category: 'constructor' }, { categoryLabel: 'constructor' }],
  [fee, { categoryLabel: 'Revenue share', secondaryLine: fee.description }],
  [{ ...fee, amount: '0' }, { categoryLabel: 'Zorvak fee' }],
  [{ id: '' }, { detailRouteParams: undefined }],
])('displays a row with %j', (fields, expected) => {
  // `useIntl` is a hook, so it needs a rendered component to run in.
  const intl = renderHook(useIntl).result.current
  expect(getVLFATransactionListItemData(transactionRow(fields), intl)).toMatchObject(expected)
})

describe.each([
  ['classic', VLFATransactionsActivity, 'vlfa-activity-list-screen'],
  ['2026', NewVLFATransactionsActivity, 'new-vlfa-activity-list-screen'],
] as const)('the %s list', (look, List, testID) => {
  const open = (answer: unknown, testMode = false) =>
    renderScreen(<List />, { at: '/balances', look, testMode, answers: { [executeDataStory]: answer } })

  it('keeps its rows when the next page fails, which can be loaded again, and opens one', async () => {
    // The second argument makes the report announce a further page; without it, reaching the end
    // would request nothing.
    const app = await open(reportOf([transactionRow({ status: 'void' })], ['next']))
    await screen.findByText('Void')
    // The connection drops after the first page is on screen, so just the next page fails.
    app.serve({ [executeDataStory]: loseConnection })
    // Fired by hand, since no real scrolling or layout happens in the test renderer.
    fireEvent(screen.getByTestId(testID), 'endReached', { distanceFromEnd: 0 })
    // One request for the first page and one for the page that failed.
    await waitFor(() => expect(app.requests(executeDataStory)).toHaveLength(2))
    await screen.findByText('The rest of the list could not be loaded.')
    app.serve({ [executeDataStory]: reportOf([transactionRow({ id: 'trxn_2', status: 'failed' })]) })
    await act(async () => fireEvent.press(screen.getByText('Try again')))
    await screen.findByText('Failed')
    expect(screen.queryByText('Try again')).toBeNull()
    // Both rows show the same amount, so the index picks the first, `trxn_1`, which must have
    // survived the failure and the retry.
    fireEvent.press(screen.getAllByText('+$12.50')[0]!)
    expect(app.pathname()).toBe('/balances/activity/trxn_1')
    expect(app.params()).toMatchObject({ detailKind: 'transaction', amountValue: '1250' })
  })

  it('is empty in test mode, and says so differently under a filter', async () => {
    const app = await open(reportOf([]), true)
    await screen.findByText('No recent activity')
    // Test mode reaches the request as the text 'false' for `livemode`. Matching against an array
    // of one also proves that nothing else was requested so far.
    expect(app.requests(executeDataStory)).toMatchObject([{ input: { 'parameters[livemode]': 'false' } }])
    // The report stays empty; applying a filter is what changes the message.
    fireEvent.press(screen.getByText('Status'))
    fireEvent.press(await screen.findByText('Void'))
    fireEvent.press(screen.getByText('Apply'))
    await screen.findByText('No activity found')
  })

  // With no rows to keep, the error takes the place of the list, unlike a failed next page.
  it('shows an error when the first page fails, and loads it again', async () => {
    const app = await open(loseConnection)
    await screen.findByText('Something went wrong')
    app.serve({ [executeDataStory]: reportOf([transactionRow()]) })
    fireEvent.press(screen.getByText('Try again'))
    expect(await screen.findByText('+$12.50')).toBeOnTheScreen()
  })
})

// The posting time falls on March 5 at 00:53 UTC and the cancellation on March 6 at 1:30 AM UTC,
// which is still March 5 in American time zones. A local time or the wrong field would therefore
// show.
it("shows a voided transaction's signed amount, and its cancellation in place of its posting, in UTC", async () => {
  await renderScreen(
    <VLFAActivityDetailUi
      amountValue="-1250"
      amountCurrency="usd"
      status="void"
      postedAt="1709600000"
      voidAt="2024-03-06T01:30:00Z"
    />,
    { at: '/balances' },
  )
  expect(screen.getByText('-$12.50')).toBeTruthy()
  expect(screen.getByText(/Mar 6.*1:30 AM UTC/)).toBeTruthy()
  expect(screen.queryByText('Posted')).toBeNull()
})
