/*
 * Tests the account page, the removal of a currency and the flow that adds one, by rendering whole
 * routes against canned server answers. The helpers build an account and the answers that carry
 * it, open a path with defaults that a test can override, and press buttons by their accessible
 * names. Tests then change the answers midway with serve to play a lost connection or an account
 * that has changed meanwhile. Checks go by visible text, the current path and the requests sent,
 * so a change of wording in the messages can break them.
 */
import { act, fireEvent, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse } from '@wisp/data/testing'
import * as addressConfig from '@/money-management/holdra/financialAddressConfig'
import copyTextToClipboard from '@/platform/copyTextToClipboard'
import { clearAllOverrides, setFlagOverride } from '@/session/access/flagOverrides'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'

// Replaces the clipboard helper with a mock, so a test can see what was copied and with which
// options.
jest.mock('@/platform/copyTextToClipboard')

/**
 * Turns { usd: 100 } into the nested shape of the API's balance entries. Amounts are minor units,
 * so 100 appears as $1.00.
 */
const entries = (held: Record<string, number>) =>
  Object.entries(held).map(([currency, value]) => ({ value: { currency, value } }))
/**
 * An open storage account whose money is all available and none pending. The order of the keys
 * becomes the order of the pages, which the first test depends on.
 */
const account = (held: Record<string, number>, funds_holding_structure = 'for_benefit_of') => ({
  id: 'fa_1',
  type: 'storage',
  status: 'open',
  display_name: 'Taxes',
  storage: { holds_currencies: Object.keys(held), funds_holding_structure },
  balance: { available: entries(held), inbound_pending: [], outbound_pending: [] },
})
/**
 * Gives the same account to the list and to the read by id, so that the two agree. Tests in which
 * they should differ set one of them alone.
 */
const serving = (found: object) => ({
  v2ListFinancialAccounts: { data: [found] },
  v2RetrieveFinancialAccount: found,
})
/**
 * Null stands for an account number that the server holds back; the routing number is still there.
 */
const usAddress = (account_number: string | null) => ({
  data: [
    {
      id: 'addr_1',
      status: 'active',
      currency: 'usd',
      credentials: {
        type: 'us_bank_account',
        us_bank_account: { account_number, routing_number: '021000021', bank_name: 'Hudson' },
      },
    },
  ],
})
/**
 * Queries alone, for a user who may look but change nothing. The full set below builds on it.
 */
const readOnly = [
  'Query_v2ListFinancialAccounts',
  'Query_v2RetrieveFinancialAccount',
  'Query_v2ListFinancialAddresses',
  'Query_v2ListFinancialAddressesV2',
]
const permissions = [
  ...readOnly,
  'Mutation_v2UpdateFinancialAccount',
  'Mutation_v2CloseFinancialAccount',
  'Mutation_v2CreateFinancialAddress',
  'Mutation_v2CreateFinancialAddressV2',
]
const flags = ['ivro_mobile_add_currency_enabled']

/**
 * Answers are merged by operation, so a test names just those it changes. The other options
 * replace the defaults whole, which is why a test that needs one more flag spreads the existing
 * flags too.
 */
const openAt = (path: `/${string}`, { answers, ...options }: ScreenOptions = {}) =>
  renderScreen(path, {
    flags,
    permissions,
    answers: {
      ...serving(account({ usd: 100, eur: 250 })),
      v2ListFinancialAddresses: { data: [] },
      'GET /v1/cardora/cards': { data: [], has_more: false },
      ...answers,
    },
    ...options,
  })
const open = (currency: string, options?: ScreenOptions) =>
  openAt(`/balances/financial-account/fa_1?selectedCurrency=${currency}`, options)
/**
 * Waits for the button to appear, then lets the async work of its handler run before going on.
 */
const press = async (name: string | RegExp) =>
  fireEventAsync.press(await screen.findByRole('button', { name }))
/**
 * The menu has to be opened first; its items are then found by their text.
 */
async function choose(item: string) {
  await press('Account actions')
  fireEvent.press(await screen.findByText(item))
}

describe('the account', () => {
  test.each(['classic', '2026'] as const)(
    '%s: opens on the requested currency, and a failed refetch keeps the chosen one',
    async (look) => {
      // The route asks for eur, though usd comes first in the account, so showing €2.50 proves
      // that the request was followed.
      const app = await open('eur', { look })
      await screen.findByText('€2.50')
      expect([app.title(), screen.queryByText('$1.00')]).toEqual(['Taxes', null])
      fireEvent.press(screen.getByRole('tab', { name: 'USD' }))
      // The list fails while usd is the chosen page, so the error screen takes the place of the
      // pages.
      app.serve({ v2ListFinancialAccounts: loseConnection })
      await app.pullToRefresh()
      await screen.findByText('This account could not be loaded.')
      // The currencies return in the opposite order. Finding $3.00 shows that the choice is held
      // by code: the old index 0 would now open eur, and so would the route's request.
      app.serve(serving(account({ eur: 250, usd: 300 })))
      await press('Try again')
      await screen.findByText('$3.00')
    },
  )

  test('an account behind the end of the list is read by its id', async () => {
    // The list holds another account with 900, so $1.00 can come only from the default answer to
    // the read by id.
    const others = [{ ...account({ usd: 900 }), id: 'fa_2' }]
    await open('usd', { answers: { v2ListFinancialAccounts: { data: others } } })
    expect(await screen.findByText('$1.00')).toBeOnTheScreen()
  })

  test('an unknown id says so', async () => {
    // The default list has just fa_1, so the id is missing there and refused by the direct read as
    // well.
    await openAt('/balances/financial-account/fa_other', {
      answers: { v2RetrieveFinancialAccount: refuse(404, { code: 'resource_missing' }) },
    })
    expect(await screen.findByText('This account was not found.')).toBeTruthy()
  })

  test('the number is masked until revealed, and is copied whole as sensitive', async () => {
    await open('usd', { answers: { v2ListFinancialAddresses: usAddress('123456789') } })
    // Copying comes before revealing on purpose: the clipboard gets all the digits while the
    // screen still masks them.
    await press('Copy Account number')
    expect(copyTextToClipboard).toHaveBeenCalledWith('123456789', { sensitive: true })
    expect(screen.queryByText('123456789')).not.toBeOnTheScreen()
    await press('Show Account number')
    expect(screen.getByText('123456789')).toBeTruthy()
  })

  test('a number that the server withholds says so and cannot be copied', async () => {
    await open('usd', { answers: { v2ListFinancialAddresses: usAddress(null) } })
    await screen.findByText('Not available')
    expect(screen.queryByLabelText('Copy Account number')).not.toBeOnTheScreen()
  })

  // Rows give the balance's code, the network, a memo and the texts to expect. The coin to send
  // can have another name than the balance: usdc on norvane asks for USDC.e, and ousd on
  // avalanche_c_chain for USDC.
  test.each([
    ['usdc', 'norvane', null, ['USDC.e', 'Norvane']],
    ['ousd', 'avalanche_c_chain', null, ['USDC', 'Avalanche C-Chain']],
    ['usdc', 'stellar', '4711', ['USDC', 'Stellar', /^Required on this network/]],
  ])('a wallet for %s on %s names the coin that it takes', async (coin, network, memo, texts) => {
    const credentials = { type: 'crypto_wallet', crypto_wallet: { address: '0x1', network, memo } }
    const address = { id: 'addr_1', status: 'active', currency: coin, credentials }
    await open(coin, {
      answers: { ...serving(account({ [coin]: 100 })), v2ListFinancialAddresses: { data: [address] } },
    })
    await screen.findByText(/^Only send/)
    // A text may occur more than once on the page, so one match or more is enough.
    for (const text of texts) expect(screen.getAllByText(text).length).toBeGreaterThan(0)
  })

  // The flag is on in both rows, so the difference comes from the configured BIC alone.
  test.each([
    ['no BIC unless it is set', undefined, 0],
    ['its BIC', 'TESTUS33', 1],
  ])('the bank account behind a stablecoin shows %s', async (_what, bic, count) => {
    if (bic) jest.replaceProperty(addressConfig, 'STABLECOIN_US_BANK_ACCOUNT_BIC', bic)
    const [address] = usAddress('123456789').data
    // The address is in usd but settles in usdc, which ties the bank account to the stablecoin's
    // page.
    const answers = {
      ...serving(account({ usdc: 100 })),
      v2ListFinancialAddresses: { data: [{ ...address, settlement_currency: 'usdc' }] },
    }
    await open('usdc', { answers, flags: [...flags, 'mmc_display_stablecoin_us_bank_account_bic'] })
    await screen.findByText('021000021')
    expect(screen.queryAllByText('BIC')).toHaveLength(count)
  })

  test('after a lost answer to a request for details, the retry finds them and requests nothing', async () => {
    // The creation request gets no answer, although the server may have carried it out. The
    // address served next plays that case.
    const app = await open('usd', { answers: { v2CreateFinancialAddress: loseConnection } })
    await press('Request account details')
    app.serve({ v2ListFinancialAddresses: usAddress('123456789') })
    await press('Try again')
    await screen.findByText('021000021')
    // Still one request after the retry, so the retry looked for existing details before asking
    // again.
    expect(app.requests('v2CreateFinancialAddress')).toHaveLength(1)
  })

  test('a user who may only read gets no menu and no request button', async () => {
    await open('usd', { permissions: readOnly })
    // Waits for loaded content first; a check for absence would also pass on a loading screen.
    await screen.findByText(/no details for receiving USD/)
    expect(screen.queryByRole('button', { name: /Account actions|Request/ })).not.toBeOnTheScreen()
  })

  test.each([
    ['that is not open yet', { status: 'pending' }],
    ['of another kind than storage', { type: 'multiprocessor_settlement' }],
  ])('an account %s can request no details', async (_which, fields) => {
    // The fields are spread over a normal open account, so each row differs from it in one
    // property.
    await open('usd', { answers: serving({ ...account({ usd: 100 }), ...fields }) })
    await screen.findByText(/no details for receiving USD/)
    expect(screen.queryByText('Request account details')).not.toBeOnTheScreen()
  })

  test('a checking account takes no other currency, and only a name that its bank accepts', async () => {
    const checking = account({ usd: 0 }, 'demand_deposit_account')
    const app = await open('usd', { answers: { ...serving(checking), v2UpdateFinancialAccount: checking } })
    await screen.findByText(/no details/)
    await press('Account actions')
    // Waiting for Rename proves that the menu is open, which gives the missing "Add currency" its
    // meaning.
    const rename = await screen.findByText('Rename')
    expect(screen.queryByText('Add currency')).not.toBeOnTheScreen()
    fireEvent.press(rename)
    fireEvent.changeText(await screen.findByLabelText('Account name'), 'Rent, food')
    // The comma is refused, so this press must send nothing. The check at the end expects a list
    // with a single request, the one for "Rent".
    await press('Save')
    fireEvent.changeText(screen.getByLabelText('Account name'), 'Rent')
    await press('Save')
    await waitFor(() =>
      expect(app.requests('v2UpdateFinancialAccount')).toMatchObject([{ input: { display_name: 'Rent' } }]),
    )
  })
})

describe('removing a currency', () => {
  // Each row isolates one obstacle: the default currency with everything at zero, a balance of 250
  // left, and one of -250.
  test.each([
    ['usd', { usd: 0, eur: 0 }, /USD is your business's default currency/],
    ['eur', { usd: 0, eur: 250 }, /Taxes still holds €2.50/],
    ['eur', { usd: 0, eur: -250 }, /Bring it back to zero/],
  ])('%s of %j says why it cannot go', async (currency, held, reason) => {
    await open(currency, { answers: serving(account(held)) })
    await choose('Remove currency')
    expect(await screen.findByText(reason)).toBeTruthy()
  })

  // The page opens with two currencies, so the menu offers a removal. The account then comes back
  // with eur alone, and the sheet has to ask about closing instead.
  test('asks about closing when the account has meanwhile lost its other currency, then leaves it', async () => {
    const app = await open('eur', {
      answers: {
        v2RetrieveFinancialAccount: account({ usd: 0, eur: 0 }),
        v2CloseFinancialAccount: { id: 'fa_1', status: 'closed' },
      },
    })
    await screen.findByText(/no details/)
    app.serve({ v2RetrieveFinancialAccount: account({ eur: 0 }) })
    await choose('Remove currency')
    await screen.findByText('Close Taxes?')
    await press('Close account')
    await screen.findByText('Taxes was closed')
    await press('Done')
    // The path changes after Done, since the page is left when the sheet is dismissed.
    await waitFor(() => expect(app.pathname()).toBe('/balances'))
  })
})

describe('adding a currency', () => {
  const list = '/addCurrencyFlow?financialAccountId=fa_1'
  const summary = '/addCurrencyFlow/summary?financialAccountId=fa_1'

  // Without the flag, the right or an account, the flow leads back to the balances; with an
  // account but no usable currency or result, to its own first screen. The held-currency row works
  // because the default account has eur.
  test.each([
    ['without the flag', list, { flags: [] }, '/balances'],
    ['without the right to update', list, { permissions: readOnly }, '/balances'],
    ['without an account', '/addCurrencyFlow', {}, '/balances'],
    ['without a currency', summary, {}, '/addCurrencyFlow'],
    ['for a currency that is held', `${summary}&currency=eur`, {}, '/addCurrencyFlow'],
    [
      'at the failure after a reload',
      '/addCurrencyFlow/failure?financialAccountId=fa_1',
      {},
      '/addCurrencyFlow',
    ],
  ] as const)('%s, the flow redirects', async (_, path, options, target) => {
    const app = await openAt(path, options)
    // Moves the fake clock so that pending answers and the redirect have run before the path is
    // read.
    await act(() => jest.advanceTimersByTimeAsync(500))
    expect(app.pathname()).toBe(target)
  })

  test('a refusal shows its reason, a retry starts anew, and a success returns to the new currency', async () => {
    const app = await openAt(list, {
      answers: { v2UpdateFinancialAccount: refuse(400, { message: 'Not today.' }) },
    })
    // The first attempt is refused with a reason, which the failure screen must show word for
    // word.
    await press(/GBP/)
    await press('Add GBP')
    await screen.findByText('Not today.')
    app.serve({ v2UpdateFinancialAccount: account({ usd: 100, eur: 250, gbp: 0 }) })
    await press('Try again')
    // The retry goes back to the list, so the currency has to be picked again before it can be
    // added.
    await press(/^British Pound/)
    await press('Add GBP')
    await waitFor(() => expect(app.pathname()).toBe('/balances/financial-account/fa_1'))
    // The route carries the new currency, which makes the account page open on gbp.
    expect([app.params()['selectedCurrency'], app.toasts()]).toEqual(['gbp', ['GBP was added']])
    expect(app.requests('v2RetrieveFinancialAccount')).toHaveLength(2)
  })
  test('offline and with the flag switched off, a flow that was open stays', async () => {
    const app = await openAt(list)
    await press(/GBP/)
    await screen.findByRole('button', { name: 'Add GBP' })
    // Permissions can no longer be fetched, and the flag is then switched off while the summary is
    // open. Either would keep a new visit out, but this one is under way.
    app.serve({ inlineRetrieveUserPermissions: loseConnection })
    await act(() => setFlagOverride('acct_test', 'ivro_mobile_add_currency_enabled', false))
    // Advances the clock by five and a half minutes, so that timed refreshes within that span get
    // their chance to disturb the flow.
    await act(() => jest.advanceTimersByTimeAsync(330_000))
    expect(app.pathname()).toBe('/addCurrencyFlow/summary')
    // The override was set apart from the options of openAt, so it is taken back by hand.
    await act(() => clearAllOverrides('acct_test'))
  })
})
