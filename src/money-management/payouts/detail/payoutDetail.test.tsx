/*
 * Runs the timeline, account details and transactions components against served API responses and
 * checks the results they pass to their render functions. `serve` supplies a paid, automatic
 * payout that each case alters by a few fields, and `settled` waits for the loading state to end.
 * The cases use snake_case fields as the API sends them, so the queries' field mapping is
 * exercised along with the components. Most expectations are partial or pick out single fields, so
 * a new result field does not break them.
 */
import { waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import { PayoutDetailAccountDetailsHeadless } from './PayoutDetailAccountDetailsHeadless'
import { PayoutDetailBalanceTransactionsHeadless } from './PayoutDetailBalanceTransactionsHeadless'
import { PayoutDetailTimelineHeadless } from './PayoutDetailTimelineHeadless'

const payoutId = 'po_1'
const list = 'GET /v1/balance_transactions'

/**
 * `fields` is spread last and so overrides the default payout, while `more` adds further responses
 * under their own keys. The small timestamps are Unix seconds, so 1000 and 2000 appear as
 * 1_000_000 and 2_000_000 in results.
 */
const serve = (fields: object, more = {}) =>
  createTestLogic({
    'GET /v1/payouts/:payout': {
      id: payoutId,
      amount: 500,
      currency: 'usd',
      status: 'paid',
      type: 'bank_account',
      method: 'standard',
      automatic: true,
      created: 1000,
      arrival_date: 2000,
      ...fields,
    },
    ...more,
  })

/**
 * Typed over any result with a `status`, so the caller keeps the exact result type of the
 * component it ran.
 */
async function settled<Result extends { status: string }>({
  result,
}: {
  result: { current: Result | undefined }
}) {
  // `waitFor` repeats the expectation until it holds or times out, which lets the chained queries
  // finish.
  await waitFor(() => expect(result.current?.status).not.toBe('loading'))
  return result.current!
}

/**
 * Its details hold only the last digits, so expectations built on it show what is left when the
 * payout method is not retrieved.
 */
const toBankMethod = {
  type: 'payout_method',
  payout_method: 'usba_1',
  payout_method_details: { type: 'bank_account', bank_account: { last4: '6789' } },
}
/**
 * Has a payout method but no details, the combination that is read as a financial account.
 */
const transfer = { type: 'financial_account_balance', payout_method: 'fa_1' }
const transferInitiated = 'Balance transfer initiated from payments balance'

describe('the timeline', () => {
  // Titles are listed newest first. A canceled payout has no transit step, and the unknown status
  // 'reversed' has no closing event. The pending withdrawal is worded as a payout because it has
  // no bank account with last digits.
  test.each([
    [{}, ['Payout completed', 'Payout in transit', 'Payout initiated automatically']],
    [{ amount: -500 }, ['Withdrawal complete', 'Withdrawal in transit', 'Withdrawal initiated']],
    [
      { amount: -500, status: 'pending' },
      ['Payout expected to complete', 'Withdrawal in transit', 'Withdrawal initiated'],
    ],
    [{ status: 'canceled', automatic: false }, ['Payout canceled', 'Payout initiated manually']],
    [{ status: 'reversed' }, ['Payout in transit', 'Payout initiated automatically']],
    [toBankMethod, ['Payout completed', 'Payout in transit', 'Payout initiated automatically']],
    [transfer, ['Money received in financial account', transferInitiated]],
    [{ ...transfer, status: 'failed' }, ['Payout failed', transferInitiated]],
    [{ ...transfer, status: 'pending' }, ['Payout expected to complete', transferInitiated]],
  ])('of %j', async (fields, titles) => {
    const { items } = await settled(await serve(fields).run(PayoutDetailTimelineHeadless, { payoutId }))
    expect(items?.map(({ title }) => title)).toEqual(titles)
  })

  // A standard payout's arrival is a calendar day and is pinned to UTC; an instant one is a moment
  // and has no fixed zone.
  test.each([
    ['standard', 'UTC'],
    ['instant', undefined],
  ])('gives the arrival of a failed %s payout in the time zone %s', async (method, timeZone) => {
    const logic = serve({ method, status: 'failed', failure_message: 'Closed' })
    const { items } = await settled(await logic.run(PayoutDetailTimelineHeadless, { payoutId }))
    // Only the first event is dated by `arrival_date`. The transit and initiation steps both carry
    // the creation time and no time zone.
    expect(items?.map((item) => [item.timestamp, item.timeZone])).toEqual([
      [2_000_000, timeZone],
      [1_000_000, undefined],
      [1_000_000, undefined],
    ])
    expect(items?.[0]).toMatchObject({ state: 'needs-attention', description: 'Closed' })
  })
})

describe('the account details', () => {
  const token = tokenWith('Query_v2RetrievePayoutMethod')
  // The fraction of a second checks the rounding: 100.9 seconds must come out as `created: 100`.
  const method = { id: 'usba_1', type: 'bank_account', created: '1970-01-01T00:01:40.900Z' }
  // Expected whenever the payout's own fields are used: no id, and the generic words in place of a
  // bank name.
  const fromDetails = {
    accountDestination: { id: '', last4: '6789' },
    destinationDescription: 'Bank account •••• 6789',
  }

  // The retrieved card differs from the bank account in the payout's details, so the case shows
  // that the retrieved method decides. The case without permission serves a method that cannot be
  // shown: had it been retrieved, the destination would be null, not the one from the details.
  test.each([
    [
      'a retrieved bank account',
      { ...method, bank_account: { bank_name: 'Hudson', last4: '6789' } },
      token,
      {
        accountDestination: { id: 'usba_1', created: 100, accountHolderName: 'Ada' },
        destinationDescription: 'Hudson •••• 6789',
      },
    ],
    [
      'a retrieved card',
      { ...method, card: { exp_month: '03', exp_year: '2027' } },
      token,
      { accountDestination: { expMonth: 3, expYear: 2027 }, isInstantEligible: false },
    ],
    [
      'a kind that cannot be shown',
      { ...method, pix: { pix_key: 'key' } },
      token,
      { accountDestination: null },
    ],
    ['a failed retrieval', refuse(403, { code: 'forbidden' }), token, fromDetails],
    ['no permission', { ...method, pix: { pix_key: 'key' } }, tokenWith(), fromDetails],
  ])('of a payout method with %s', async (_name, v2RetrievePayoutMethod, given, expected) => {
    // The account is served in each case, but its holder's name is expected only where a bank
    // account was retrieved.
    const logic = serve(toBankMethod, {
      v2RetrievePayoutMethod,
      'GET /v1/account': { id: 'acct_1', default_account_holder_name: 'Ada' },
    })
    expect(
      await settled(await logic.run(PayoutDetailAccountDetailsHeadless, { payoutId, token: given })),
    ).toMatchObject(expected)
  })

  // No token is given here, so each destination comes from the payout's fields. The second case
  // has both a payout method and a blockchain address, and the address must win. The card is the
  // one source that can set all three flags.
  test.each([
    [
      transfer,
      {
        accountDestination: { type: 'financial_account', id: 'fa_1' },
        destinationDescription: 'Financial account',
      },
    ],
    [
      { ...toBankMethod, blockchain_address: { id: 'bca_1', address: '0xAB' } },
      { destinationDescription: '0xAB' },
    ],
    [
      {
        card: {
          id: 'card_1',
          brand: 'visa',
          last4: '1234',
          status: 'errored',
          blocklisted: true,
          available_payout_methods: ['instant'],
        },
      },
      {
        destinationDescription: 'visa •••• •••• •••• 1234',
        isInstantEligible: true,
        isErrored: true,
        isBlocklisted: true,
      },
    ],
  ])('of %j', async (fields, expected) => {
    expect(
      await settled(await serve(fields).run(PayoutDetailAccountDetailsHeadless, { payoutId })),
    ).toMatchObject(expected)
  })
})

describe('the transactions', () => {
  // The last column is the number of list requests: none where the query is skipped, one while
  // reconciliation is in progress.
  test.each([
    [{ automatic: false }, /only available for automatic/, 0],
    [{ reconciliation_status: 'not_applicable' }, /not supported/, 0],
    [{ reconciliation_status: 'in_progress' }, /not available yet/, 1],
  ])('of %j are explained instead of listed', async (fields, reason, requests) => {
    // The list is served in all the cases, so a count of 0 comes from the skipped query and not
    // from a missing response.
    const logic = serve(fields, { [list]: { data: [], has_more: false } })
    expect(
      (await settled(await logic.run(PayoutDetailBalanceTransactionsHeadless, { payoutId }))).reason,
    ).toMatch(reason)
    expect(logic.requests.filter(({ name }) => name === list)).toHaveLength(requests)
  })

  test('are labelled by type and description, and dated by their source', async () => {
    // Each row gives a type, a description and the source's dates. The transaction's own `created`
    // is 3, so a result of 3000 means that the source had no date. The source ids differ from the
    // payout's id, which keeps the rows from being filtered out.
    const data = [
      ['adjustment', 'Chargeback reversal for ch_1', { created: 1 }],
      ['adjustment', 'Application fee refund (fee_1)', { created_at: 2 }],
      ['adjustment', 'Chargeback withdrawal for ch_1', {}],
      ['adjustment', null, {}],
      ['new_kind', 'Chargeback reversal for ch_1', {}],
    ].map(([type, description, dates], index) => ({
      id: `txn_${index}`,
      type,
      description,
      amount: 100,
      currency: 'usd',
      created: 3,
      source: { id: `other_${index}`, object: 'other', ...(dates as object) },
    }))
    const logic = serve({}, { [list]: { data, has_more: false } })
    const { balanceTransactions } = await settled(
      await logic.run(PayoutDetailBalanceTransactionsHeadless, { payoutId }),
    )
    // The last row has a description that would count for an adjustment, and shows that it is
    // ignored for another type.
    expect(balanceTransactions?.map(({ typeLabel, createdAt }) => [typeLabel, createdAt])).toEqual([
      ['Chargeback reversal for ch_1', 1000],
      ['Application fee refund', 2000],
      ['Chargeback', 3000],
      ['Adjustment', 3000],
      ['NEW_KIND', 3000],
    ])
  })
})
