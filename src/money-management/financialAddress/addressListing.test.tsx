/*
 * Checks the list hook on its own: what it requests, how it reports loading and failure, and how
 * it brings both API versions to one shape. `listAddresses` serves a V1 and a V2 response side by
 * side, and the feature flag decides which one is queried. The V1 response comes from the shared
 * fixture, while the V2 records are minimal and cover partial, unknown and closed accounts.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { loseConnection } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../testing'
import { ListFinancialAddressesQueryDataFixture } from './ListFinancialAddressesQueryDataFixture'
import { useListFinancialAddresses } from './useListFinancialAddresses'

const token = tokenWith('Query_v2ListFinancialAddresses', 'Query_v2ListFinancialAddressesV2')
const { v2ListFinancialAddresses } = ListFinancialAddressesQueryDataFixture().data

/**
 * `more` is spread last, so a record can replace the defaults, such as the status or settlement
 * currency, or add a wallet.
 */
const v2Record = (id: string, type: string, bank_account: object | null, more = {}) => ({
  id,
  status: 'active',
  type,
  settlement_currency: 'usd',
  bank_account,
  ...more,
})
const v2ListFinancialAddressesV2 = {
  data: [
    v2Record('wallet', 'crypto_wallet', null, {
      settlement_currency: 'ousd',
      crypto_wallet: { address: '0x52', network: 'base' },
    }),
    v2Record('sepa', 'bank_account', {
      type: 'iban',
      currency: 'eur',
      iban: { bic: 'HARBDEFF', last4: '3000' },
    }),
    v2Record('us', 'bank_account', { type: 'aba', currency: 'usd', aba: { account_number: '0001' } }),
    v2Record('new', 'bank_account', { type: 'pix', currency: 'brl' }),
    v2Record('bare', 'bank_account', null),
    v2Record('gone', 'bank_account', null, { status: 'closed' }),
  ],
}

/**
 * Options come after the defaults, so a test can replace the token as well as add settings.
 */
function listAddresses(flags = {}, options = {}) {
  const logic = createTestLogic({ v2ListFinancialAddresses, v2ListFinancialAddressesV2 }, flags)
  const view = renderHook(
    () => useListFinancialAddresses({ token, financialAccountId: 'fa_1', ...options }),
    {
      wrapper: logic.Provider,
    },
  )
  return { ...logic, ...view }
}

test('a loaded list is kept when a refetch fails', async () => {
  const { result, serve } = listAddresses()
  // While loading, an empty list must not yet be reported as having no addresses.
  expect(result.current).toMatchObject({ loading: true, hasNoFinancialAddresses: false })
  await waitFor(() => expect(result.current.financialAddresses).toHaveLength(4))
  const list = result.current.financialAddresses
  serve({ v2ListFinancialAddresses: loseConnection })
  await act(async () => {
    // The rejection is swallowed because the test is about the state that the hook keeps, not
    // about the promise.
    await result.current.refetch().catch(() => undefined)
  })
  expect(result.current).toMatchObject({ loading: false, error: undefined })
  // The same array, not just an equal one: memos that depend on the list would otherwise recompute
  // after a failed refetch.
  expect(result.current.financialAddresses).toBe(list)
})

test.each([
  [['usd'], false, false],
  [['usd', 'aud', 'cad'], true, true],
])(
  'account details for %j are requested only where the currency can be paid in',
  async (currencies, hasAu, hasCa) => {
    const { result, requests } = listAddresses({}, { v2TopupSupportedCurrencies: currencies })
    await waitFor(() => expect(result.current.financialAddresses).toHaveLength(4))
    const credentials = result.current.financialAddresses[0]?.credentials ?? {}
    // Tests for the key, not its value. The fixture has no Australian or Canadian details, so a
    // key appears only when the query asked for that field.
    expect(['au_bank_account' in credentials, 'ca_bank_account' in credentials]).toEqual([hasAu, hasCa])
    expect(requests[0]?.input).toMatchObject({ financial_account: 'fa_1', include: [], limit: 20 })
  },
)

test('V2 addresses are normalized to the same shape as V1 addresses', async () => {
  const { result, requests } = listAddresses({ financial_address_v2_tillbook: true })
  // Six records are served but five remain, because the closed one is dropped.
  await waitFor(() => expect(result.current.financialAddresses).toHaveLength(5))
  expect(requests.map(({ name }) => name)).toEqual(['v2ListFinancialAddressesV2'])
  expect(result.current.financialAddresses).toMatchObject([
    { id: 'wallet', currency: 'usdc', settlement_currency: 'ousd', credentials: { type: 'crypto_wallet' } },
    { currency: 'eur', credentials: { type: 'sepa_bank_account', sepa_bank_account: { iban: '' } } },
    { currency: 'usd', credentials: { us_bank_account: { account_number: '0001' }, crypto_wallet: null } },
    { currency: 'brl', credentials: { type: 'pix' } },
    { currency: 'usdc', credentials: null },
  ])
})

test.each([{ skip: true }, { token: tokenWith('Query_v2ListFinancialAddresses') }])(
  'with %j no request is made and the list is empty',
  (options) => {
    // The flag selects V2, so a token with only the V1 right is not enough. The assertions follow
    // without waiting: the hook must be idle from the first render.
    const { result, requests } = listAddresses({ financial_address_v2_tillbook: true }, options)
    expect(result.current).toMatchObject({
      financialAddresses: [],
      loading: false,
      error: undefined,
      hasNoFinancialAddresses: true,
    })
    expect(requests).toEqual([])
  },
)
