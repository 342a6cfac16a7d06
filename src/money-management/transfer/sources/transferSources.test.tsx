/*
 * Runs the two source hooks against faked responses and checks the endpoints they build. One test
 * covers the payments balance per currency; the others cover bank and financial accounts,
 * including order, archived entries, failures and skipping.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import { useV1BalanceTransferSources } from './useV1BalanceTransferSources'
import { useV2TransferSources } from './useV2TransferSources'

const token = tokenWith(
  'Query_v2ListPayoutMethods',
  'Query_v2ListFinancialAccounts',
  'Query_v1BalanceSummary',
)
const flag = 'mmc_enable_financial_account_types_filter'

// In 'usd' only the 700 from cards out of 900 can be transferred. In 'eur' the card share of -70
// is raised to 0, and the lower of that and -20 is -20, so the debt stays whole. The 'gbp' row has
// no available amount and is dropped together with its 50 set aside.
test('each currency of the payments balance is a source, and so is what it sets aside', async () => {
  const { Provider } = createTestLogic({
    'GET /v1/balance/summary': {
      data: [
        {
          currency: 'usd',
          available: 900,
          refund_and_dispute_prefunding: 50,
          available_by_source_type: { card: 700 },
        },
        {
          currency: 'eur',
          available: -20,
          refund_and_dispute_prefunding: 0,
          available_by_source_type: { card: -70 },
        },
        { currency: 'gbp', available: null, refund_and_dispute_prefunding: 50 },
      ],
      has_more: false,
    },
  })
  const { result } = renderHook(() => useV1BalanceTransferSources({ token }), { wrapper: Provider })
  await waitFor(() => expect(result.current.loading).toBe(false))
  // The array must match in length too, so this also proves that 'gbp' and the zero amount set
  // aside in 'eur' add no entry.
  expect(result.current.sources).toMatchObject([
    { id: 'v1.payments-usd', title: 'USD', subtitle: 'Payments balance', balance: 700, sourceType: 'card' },
    { id: 'v1.refunds-and-disputes-usd', subtitle: 'Refunds and disputes', balance: 50 },
    { id: 'v1.payments-eur', balance: -20 },
  ])
})

const method = (id: string, archived: boolean) => ({
  id,
  type: 'bank_account',
  created: '2026-01-01T00:00:00Z',
  archived,
  bank_account: { country: 'US', supported_currencies: ['usd'] },
})
/**
 * One account can hold several currencies, so the endpoint's id joins the account id and the
 * currency: 'fa_1-usd'.
 */
const account = {
  id: 'fa_1',
  type: 'storage',
  status: 'open',
  display_name: 'Operating',
  balance: { available: [{ value: { currency: 'usd', value: 500 } }] },
}

// 'pm_old' is archived and must not appear.
test('the bank accounts in use come before the financial accounts', async () => {
  const { Provider, requests } = createTestLogic(
    {
      v2ListPayoutMethods: { data: [method('pm_old', true), method('pm_1', false)] },
      v2ListFinancialAccounts: { data: [account] },
    },
    { [flag]: true },
  )
  const { result, rerender } = renderHook(
    (defaultCurrency?: string) => useV2TransferSources({ token, defaultCurrency }),
    { initialProps: 'usd', wrapper: Provider },
  )
  await waitFor(() => expect(result.current.sources.map(({ id }) => id)).toEqual(['pm_1', 'fa_1-usd']))
  const asked = requests.find(({ name }) => name === 'v2ListFinancialAccounts')
  // The flag is on in this test, so the request has to carry the list of account types.
  expect(asked?.input['types']).toContain('savings')
  // Dropping the default currency empties the list, although the token is still there and both
  // answers have arrived.
  rerender(undefined)
  expect(result.current.sources).toEqual([])
})

// Both requests fail, so the result shows which error takes precedence.
test('the bank accounts’ failure is the one reported, and nothing is asked without a token', async () => {
  const { Provider, requests } = createTestLogic({
    v2ListPayoutMethods: refuse(500, { message: 'No methods' }),
    v2ListFinancialAccounts: refuse(500, { message: 'No accounts' }),
  })
  // Starts out skipped, so the first check can prove that neither query was sent. The rerender
  // then supplies the token and starts both.
  const { result, rerender } = renderHook(
    (isSkipped: boolean) =>
      useV2TransferSources(isSkipped ? { skip: true } : { token, defaultCurrency: 'usd' }),
    { initialProps: true, wrapper: Provider },
  )
  expect([result.current.loading, requests]).toEqual([false, []])
  rerender(false)
  await waitFor(() => expect(result.current.loading).toBe(false))
  expect(result.current.error?.message).toContain('No methods')
})
