/*
 * Checks the items built from financial accounts and payout methods: which are left out, which
 * currency they get and how they are labelled. An `intl` object for en-US formats the labels, so
 * the expected titles are the default messages.
 */
import { createIntlObject } from '@wisp/intl'
import { testIntlConfig } from '@wisp/intl/testIntlConfig'
import { buildFinancialAccounts, buildPayoutMethods } from './buildTransferSources'

const intl = createIntlObject(
  testIntlConfig('en-US'),
  { error: jest.fn(), warning: jest.fn() },
  { track: jest.fn() },
)
const entry = (currency: string, value: number) => ({ value: { currency, value } })

test('each currency of an open account is a source, with its own pending amount', () => {
  // Both accounts share this balance, so the closed one would add two more items if its status
  // were ignored.
  const balance = { available: [entry('usd', 900), entry('eur', 50)], outboundPending: [entry('usd', 200)] }
  const items = buildFinancialAccounts(intl, [
    { id: 'fa_closed', type: 'storage', status: 'closed', balance },
    { id: 'fa_1', type: 'storage', status: 'open', displayName: null, balance },
  ])
  const group = { key: 'fa_1', title: 'Financial account' }
  expect(items).toMatchObject([
    { id: 'fa_1-usd', title: 'USD', subtitle: group.title, group, balance: 900, outboundPending: 200 },
    { id: 'fa_1-eur', title: 'EUR', subtitle: group.title, group, balance: 50, outboundPending: undefined },
  ])
})

test.each([
  ['US', ['eur', 'usd'], 'usd'],
  ['gb', ['gbp'], 'gbp'],
  ['GB', ['usd'], undefined],
  ['CH', ['chf'], undefined],
  ['CH', ['eur'], 'eur'],
  ['BB', ['usdc'], 'usdc'],
  ['AQ', [], undefined],
  [null, [], 'usd'],
])(
  'asked for dollars, a bank account in %s that supports %j is offered in %s',
  (country, supportedCurrencies, currency) => {
    const items = buildPayoutMethods(
      intl,
      [{ id: 'pm_1', bankAccount: { country, supportedCurrencies } }],
      'usd',
    )
    // An undefined currency in the table means that no item was built, which `?.` turns into
    // undefined.
    expect(items[0]?.currency).toBe(currency)
  },
)

test('a bank account is labelled with what is known of it, and a card is no source', () => {
  const methods = [
    { id: 'pm_card', bankAccount: null },
    { id: 'pm_1', bankAccount: { bankName: 'Hudson', last4: '6789' } },
    { id: 'pm_2', bankAccount: {} },
  ]
  // `toMatchObject` compares array lengths, so two expected items also prove that the card gave
  // none.
  expect(buildPayoutMethods(intl, methods, 'usd')).toMatchObject([
    { title: 'Hudson', subtitle: '•••• 6789', payoutMethod: methods[1] },
    { title: 'Bank Account', subtitle: undefined },
  ])
})
