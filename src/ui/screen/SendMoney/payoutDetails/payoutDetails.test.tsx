/*
 * Runs the payout details step in a rendered app against served answers. Each test calls open,
 * which mounts the flow, replaces default answers where needed and presses the recipient; the test
 * then types amounts, picks options and checks the button, texts, requests or route. Balances in
 * the fixtures are in minor units, typed amounts in major ones.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'

const methods = 'v2ListPayoutMethods'
const recipient = 'v2RoutingRetrieveAccount'
const accounts = 'v2ListFinancialAccounts'
const rates = 'GET /ajax/get_v2_exchange_rates'

const active = { status: 'active' }
const supportable = ['bank_accounts_local', 'bank_accounts_wire', 'cards']
/**
 * Local, wire and cards are all active, so the tests differ by payout method and currency and not
 * by what the recipient may use.
 */
const payee = (country = 'US') => ({
  id: 'mill',
  name: 'Stone Creek Mill',
  email: null,
  requirements: [],
  configuration: {
    supportable_features: { recipient_data: supportable },
    recipient_data: { features: { bank_accounts: { local: active, wire: active }, cards: active } },
  },
  legal_entity_data: { country },
})
/**
 * The fields in more are spread last and work on the top level only, for example archived or
 * usage_status; they aren't merged into bank_account.
 */
const bank = (id: string, more: object = {}, currency = 'usd', country = 'US') => ({
  id,
  type: 'bank_account',
  bank_account: {
    country,
    bank_name: `Bank ${id}`,
    last4: '3321',
    supported_currencies: [currency],
    enabled_delivery_schemes: ['local', 'wire'],
  },
  ...more,
})
const debitCard = {
  id: 'card',
  type: 'card',
  card: { last4: '4242', brand_name: null, supported_currencies: ['usd'] },
}
const list = (...data: object[]) => ({ data, next_page: null })

/**
 * Balances map a currency to minor units: { usd: 100_000 } is $1,000.00.
 */
const account = (id: string, balances: Record<string, number>, more: object = {}) => ({
  id,
  type: 'storage',
  status: 'open',
  display_name: `Account ${id}`,
  balance: {
    available: Object.entries(balances).map(([currency, value]) => ({ value: { currency, value } })),
  },
  ...more,
})
/**
 * $1,000.00 and €50.00 can be sent; the usdc balance is there to show up disabled.
 */
const operating = account('one', { usd: 100_000, eur: 5_000, usdc: 9_000_000 })
/**
 * Only dollars to send and only a euro account to receive, so a conversion is unavoidable.
 */
const abroad = {
  [methods]: list(bank('first', {}, 'eur', 'DE')),
  [recipient]: payee('DE'),
  [accounts]: list(account('one', { usd: 100_000 })),
}
const rate = (source_currency: string, destination_currency: string, value: number) => ({
  source_currency,
  destination_currency,
  rate: value,
})

/**
 * The default rates hold two decoys of 9, one in capitals and one in the reverse direction. The
 * right one is usd to eur at 2, and taking another would show up in the amounts. A test's answers
 * are spread last and replace a default as a whole, while its flags are added to the one set here.
 */
async function open({ answers, flags = [], ...options }: ScreenOptions = {}) {
  const app = await renderScreen('/sendMoneyFlow/selectRecipient', {
    alsoMount: ['/sendMoneyFlow/payoutDetails'],
    flags: ['ivro_mobile_holdra_send_enabled', ...flags],
    permissions: [
      'Query_v2SearchRecipientsInternal',
      'Query_v2ListFinancialAccounts',
      'Query_v2RoutingRetrieveAccount',
    ],
    ...options,
    answers: {
      v2SearchRecipientsInternal: {
        recipients: [{ id: 'mill', name: 'Stone Creek Mill', email: null, country: 'US', created: '' }],
        next_page: null,
        previous_page: null,
      },
      [methods]: list(bank('first'), bank('second')),
      [recipient]: payee(),
      [accounts]: list(operating),
      [rates]: {
        rates: [rate('USD', 'EUR', 9), rate('eur', 'usd', 9), rate('usd', 'eur', 2)],
        effective_at: 1,
      },
      ...answers,
    },
  })
  await fireEventAsync.press(await screen.findByRole('button', { name: /^Stone Creek Mill/ }))
  return app
}

const amountIn = (currency: string) => screen.findByLabelText(`Amount in ${currency}`)
/**
 * The empty act lets pending promises settle, so that validation has run before the next step.
 */
const type = async (currency: string, amount: string) => {
  await fireEventAsync.changeText(await amountIn(currency), amount)
  await act(async () => {})
}
const next = () => screen.getByRole('button', { name: 'Continue' })
const button = (name: string | RegExp) => screen.findByRole('button', { name })

test('sends dollars by wire from the chosen account', async () => {
  const app = await open({ answers: { [accounts]: list(operating, account('two', { usd: 70_000 })) } })
  await amountIn('USD')
  expect(next()).toBeDisabled()
  await type('USD', '650.00')
  await fireEventAsync.press(await button('Method'))
  await fireEventAsync.press(await button(/^Wire transfer/))
  await fireEventAsync.press(next())
  await waitFor(() => expect(app.pathname()).toBe('/sendMoneyFlow/review'))
  // The recipient's own payout methods, not the business's.
  expect(JSON.stringify(app.requests(methods).at(-1)?.input)).toContain('wksp_test/mill')
})

test('what arrives in another currency decides what is sent', async () => {
  const app = await open({ answers: abroad })
  await screen.findByText('Exchange rate: $1.00 = €2.00')
  // €500.00 at a rate of 2 makes $250.00, within the $1,000.00 available.
  await type('EUR', '500.00')
  expect((await amountIn('USD')).props.value).toBe('250.00')
  expect(next()).toBeEnabled()
  // Typing reuses the loaded rate and asks for no other.
  expect(app.requests(rates)).toHaveLength(1)

  // Zero counts as no amount, hence "required" and not "too low".
  await type('EUR', '0.00')
  await screen.findByText('Amount is required')
  expect(next()).toBeDisabled()
})

test('without a rate nothing can be sent, and what was typed stays', async () => {
  const app = await open({
    answers: { ...abroad, [rates]: refuse(500, {}) },
  })
  await screen.findByText(/^The exchange rate is unavailable/)
  await type('EUR', '500.00')
  // Typing must not hide the message about the missing rate.
  screen.getByText(/^The exchange rate is unavailable/)
  await type('USD', '20.00')
  expect((await amountIn('USD')).props.value).toBe('20.00')
  expect(next()).toBeDisabled()
  // Over the $1,000.00 available, so the amount error takes the place of the rate message.
  await type('USD', '2000.00')
  await screen.findByText('Amount exceeds available balance')

  // The dollars can't be worked out until the retry brings a rate, and then follow from the euros
  // that were kept: 500.00 / 2 = 250.00.
  await type('EUR', '500.00')
  app.serve({ [rates]: { rates: [rate('usd', 'eur', 2)], effective_at: 1 } })
  await fireEventAsync.press(await button('Try again'))
  await screen.findByText('Exchange rate: $1.00 = €2.00')
  expect((await amountIn('USD')).props.value).toBe('250.00')
  expect(next()).toBeEnabled()
})

test.each([
  ['0.49', "Amount can't be lower than $0.50."],
  ['1000.01', 'Amount exceeds available balance'],
  ['1000000.00', "Amount can't be higher than $999,999.99."],
])('%s cannot be sent: %s', async (amount, problem) => {
  await open()
  await type('USD', amount)
  await screen.findByText(problem)
  expect(next()).toBeDisabled()
  await type('USD', '1000.00')
  expect(next()).toBeEnabled()
})

test('another currency clears the amounts, and a coin cannot be chosen', async () => {
  await open()
  await type('USD', '10.00')
  await fireEventAsync.press(await button('From'))
  expect(await button(/^USDC/)).toBeDisabled()
  await fireEventAsync.press(await button(/^EUR/))
  // The 10.00 typed in dollars must not turn into €10.00.
  expect((await amountIn('EUR')).props.value).toBe('0.00')
  expect((await amountIn('USD')).props.value).toBe('0.00')
})

test('while sending abroad is off, there are only bank transfers and no rates', async () => {
  const app = await open({
    flags: ['ivro_mobile_disable_international_send'],
    answers: {
      [methods]: list(debitCard, bank('first')),
      [accounts]: list(account('pounds', { gbp: 5_000 }), operating),
    },
  })
  // The currency of the business comes first.
  await type('USD', '10.00')
  await screen.findByText('Bank transfer')
  expect(next()).toBeEnabled()
  // A destination for euros would need a rate.
  await fireEventAsync.press(await button('From'))
  await fireEventAsync.press(await button(/^EUR/))
  // Within the €50.00 available, so the amount itself is no obstacle and the currency is what
  // blocks it.
  await type('EUR', '10.00')
  await screen.findByText('This destination can’t receive the selected currency.')
  expect(next()).toBeDisabled()
  expect(app.requests(rates)).toHaveLength(0)

  // With sending abroad off, a card leaves no network to choose, which shows the same text as a
  // recipient without payout methods.
  await fireEventAsync.press(await button('To'))
  await fireEventAsync.press(await button(/Card \(•• 4242\)/))
  await screen.findByText(/^This recipient’s configuration is unavailable/)
})

// One account is open but holds just the coin, the other holds dollars but is closed.
test('without an account to send from, says so', async () => {
  const app = await open({
    answers: {
      [accounts]: list(account('one', { usdc: 5 }), account('two', { usd: 5 }, { status: 'closed' })),
    },
  })
  await screen.findByText('No accounts available to send from.')
  expect(next()).toBeDisabled()
  const event = 'money_management_common_send_money_flow_payout_details_no_valid_sources'
  expect(app.events(event)).toHaveLength(1)
})

test.each([
  ['a failed request', { [accounts]: refuse(500, {}) }, /^Failed to load payout details/],
  [
    'a recipient without a usable payout method',
    {
      [methods]: list(
        bank('old', { archived: true }),
        bank('shut', { usage_status: { payments: 'invalid' } }),
      ),
    },
    /^This recipient’s configuration is unavailable/,
  ],
])('after %s the user can try again', async (_case, answers, text) => {
  const app = await open({ answers })
  await screen.findByText(text)
  // The footer is rendered only for the loaded state.
  expect(screen.queryByRole('button', { name: 'Continue' })).toBeNull()
  // Accounts and methods are both served anew, so the same steps fit either case.
  app.serve({ [accounts]: list(operating), [methods]: list(bank('first')) })
  await fireEventAsync.press(await button('Try again'))
  await amountIn('USD')
})
