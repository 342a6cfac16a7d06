import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { refuse, type TestRequest } from '@wisp/data/testing'

const methods = 'v2ListPayoutMethods'
const recipient = 'v2RoutingRetrieveAccount'
const accounts = 'v2ListFinancialAccounts'
const rates = 'GET /ajax/get_v2_exchange_rates'

const active = { status: 'active' }
const supportable = ['bank_accounts_local', 'bank_accounts_wire', 'cards']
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
const operating = account('one', { usd: 100_000, eur: 5_000, usdc: 9_000_000 })
const rateOf = (rate: number) => (request: TestRequest) => ({
  rates: [
    {
      source_currency: request.input['source_currencies'][0],
      destination_currency: request.input['destination_currencies'][0],
      rate,
    },
  ],
  effective_at: 1,
})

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
      [rates]: rateOf(2),
      ...answers,
    },
  })
  await fireEventAsync.press(await screen.findByRole('button', { name: /^Stone Creek Mill/ }))
  return app
}

const amountIn = (currency: string) => screen.findByLabelText(`Amount in ${currency}`)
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
