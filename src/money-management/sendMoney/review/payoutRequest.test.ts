/*
 * Pins down how reviewed payout details turn into a request: recalculation at a new rate, delivery
 * options, the amount that is named, and where the payroll purpose goes. The cases vary one shared
 * payout and one shared set of options, so each row shows just what differs.
 */
import type { PayoutDetails } from '../flow/PayoutDetails'
import { applyExchangeRate, getDeliveryOptions, getPayoutRequest, isACHTransfer } from './payoutRequest'

/**
 * The figures agree with each other: 100.00 dollars, held in cents, at 150 gives 15,000 yen, which
 * have no smaller unit.
 */
const details: PayoutDetails = {
  amount: { value: 100_00, currency: 'usd' },
  destinationAmount: { value: 15_000, currency: 'jpy' },
  estimatedRate: 150,
  lockedField: 'source',
  financialAccountId: 'fa_1',
  payoutMethodId: 'pm_1',
  payoutMethod: null,
  network: 'local',
}
/**
 * The description is blank on purpose; the request tests expect it trimmed to an empty string.
 */
const options = {
  recipientId: 'mill',
  description: '  ',
  purpose: undefined,
  notifiesRecipient: false,
  isInternationalSendEnabled: false,
  hasNetworkParams: false,
}

// At 160, a typed 100.00 dollars gives 16,000 yen, while a typed 15,000 yen costs 15,000 / 160 =
// 93.75 dollars.
test.each([
  ['source', 100_00, 16_000],
  ['destination', 93_75, 15_000],
] as const)('a new rate keeps the %s that was typed', (lockedField, source, destination) => {
  expect(applyExchangeRate({ ...details, lockedField }, 160)).toEqual({
    ...details,
    lockedField,
    estimatedRate: 160,
    amount: { value: source, currency: 'usd' },
    destinationAmount: { value: destination, currency: 'jpy' },
  })
})

// With sending abroad on, the parameters flag makes no difference; with it off, the network makes
// none.
test.each([
  ['card', false, false, { bank_account: 'automatic' }],
  ['wire', false, true, undefined],
  ['wire', true, true, { bank_account: 'wire' }],
  ['local', true, false, { bank_account: 'local' }],
  ['card', true, false, {}],
])('%s, abroad %s, with network parameters %s: %j', (network, isInternational, hasParams, expected) => {
  expect(getDeliveryOptions(network, isInternational, hasParams)).toEqual(expected)
})

// The last row is the exception: from usdc the source amount is sent although the destination was
// typed.
test.each([
  ['source', 'usd', { value: 100_00, currency: 'usd' }],
  ['destination', 'usd', { value: 15_000, currency: 'jpy' }],
  ['destination', 'usdc', { value: 100_00, currency: 'usdc' }],
] as const)('with the %s typed, a payout from %s sends %j', (lockedField, currency, amount) => {
  const payout = { ...details, lockedField, amount: { value: 100_00, currency } }
  expect(getPayoutRequest(payout, options)).toMatchObject({
    from: { currency },
    to: { currency: 'jpy' },
    amount,
    description: '',
  })
})

test('wages are named in one place only', () => {
  const payroll = { ...options, purpose: 'payroll' } as const
  expect(getPayoutRequest(details, payroll)).toMatchObject({ purpose: 'payroll' })
  // With network parameters the purpose moves into the payout method options, and the top-level
  // purpose and delivery options must both go.
  const request = getPayoutRequest(details, { ...payroll, hasNetworkParams: true })
  expect(request).toMatchObject({ purpose: undefined, deliveryOptions: undefined })
  expect(JSON.stringify(request.to)).toContain('"ach":{"transaction_purpose":"payroll"}')
  // The flag alone adds no method options; a purpose is needed as well.
  const withoutPurpose = getPayoutRequest(details, { ...options, hasNetworkParams: true })
  expect(withoutPurpose.to).not.toHaveProperty('payout_method_options')
})

// The second row shows that the country comparison is case-sensitive.
test.each([
  [['local'], 'US', 'US', true],
  [['local'], 'US', 'us', false],
  [['wire'], 'US', 'US', false],
  [['local'], 'DE', 'US', false],
])('%j from %s to %s has to name wages: %s', (networks, recipient, merchant, expected) => {
  expect(isACHTransfer(networks, recipient, merchant)).toBe(expected)
})
