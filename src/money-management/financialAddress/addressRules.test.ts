/*
 * Tests the address rules that need no rendering: which kind of account a currency uses, which
 * mutation variables a wish becomes, which credential types count as pending, and how two pollers
 * share one query. Most are tables that give the V1 and V2 result, or the expected and the
 * observed state, side by side, so a difference between the two shows within one row.
 */
import {
  getObservedPendingAddressProvisioningTypes,
  getPendingAddressProvisioningTypes,
} from './addressProvisioning'
import { type AddressWish, buildAddressCreation } from './buildAddressCreation'
import {
  currencyToFinancialAddressCredentialType,
  currencyToFinancialAddressType,
} from './currencyToFinancialAddressType'
import { getAutoProvisioningTargets } from './getAutoProvisioningTargets'
import { sharePolling } from './sharePolling'

test.each([
  ['usd', 'bank_account', 'us_bank_account'],
  ['gbp', 'bank_account', 'gb_bank_account'],
  ['eur', 'bank_account', 'sepa_bank_account'],
  ['mxn', 'bank_account', 'mx_bank_account'],
  ['aud', 'bank_account', 'au_bank_account'],
  ['cad', 'bank_account', 'ca_bank_account'],
  ['usdc', 'crypto_wallet', 'crypto_wallet'],
  ['ousd', 'crypto_wallet', 'crypto_wallet'],
  ['USD', null, null],
  ['usdsui', null, null],
])('%s is received at a %s: %s', (currency, type, credentialType) => {
  // Codes are matched exactly: "usd" has an account type, but "USD" gives null, as does an
  // unsupported currency.
  expect(currencyToFinancialAddressType(currency)).toBe(type)
  expect(currencyToFinancialAddressCredentialType(currency)).toBe(credentialType)
})

const wallet = { settlementCurrency: 'usdc', cryptoWallet: { network: 'solana' } }
const solana = { network: 'solana' }

// The versions differ in two rows. V1 follows an explicit credential type, while V2 ignores it and
// goes by the currency. For "usdc" with only a network, V1 returns null because no kind was named,
// while V2 derives the wallet from the currency. An unlisted or absent network gives null in both.
test.each<[AddressWish, first: object | null, second: object | null]>([
  [
    { currency: 'gbp' },
    { type: 'gb_bank_account' },
    { type: 'bank_account', bankAccount: { currency: 'gbp' } },
  ],
  [
    { currency: 'usd', credentialType: 'sepa_bank_account' },
    { type: 'sepa_bank_account' },
    { type: 'bank_account', bankAccount: { currency: 'usd' } },
  ],
  [{ currency: 'usdsui' }, null, null],
  [
    { currency: 'usdc', funding: 'crypto_wallet', ...solana },
    { type: 'crypto_wallet', ...wallet },
    { type: 'crypto_wallet', ...wallet },
  ],
  [{ currency: 'usdc', ...solana }, null, { type: 'crypto_wallet', ...wallet }],
  [{ currency: 'usdc', funding: 'crypto_wallet', network: 'tron' }, null, null],
  [{ currency: 'usdc' }, null, null],
])('%j is requested with %j in V1 and %j in V2', (wish, first, second) => {
  // `first && ...` passes null through, so one assertion covers both supported and unsupported
  // wishes.
  expect(buildAddressCreation(wish, false)).toEqual(first && { generation: 1, variables: first })
  expect(buildAddressCreation(wish, true)).toEqual(second && { generation: 2, variables: second })
})

// V1 names the account type and V2 the currency sent, so "eur_bank_account" and
// "sepa_bank_account" lead to the same variables. The US account has no entry in the funding map
// and takes the "usd" default.
test.each([
  ['eur_bank_account', 'sepa_bank_account', 'eur'],
  ['sepa_bank_account', 'sepa_bank_account', 'eur'],
  ['mx_bank_account', 'mx_bank_account', 'mxn'],
  ['us_bank_account', 'us_bank_account', 'usd'],
] as const)('a stablecoin paid in by %s opens a %s in %s', (funding, type, sent) => {
  const wish = { currency: 'ousd', funding }
  const settlementCurrency = 'ousd'
  expect(buildAddressCreation(wish, false)?.variables).toEqual({ type, settlementCurrency })
  expect(buildAddressCreation(wish, true)?.variables).toEqual({
    type: 'bank_account',
    settlementCurrency,
    bankAccount: { currency: sent },
  })
})

/**
 * Uses the status as the id. Without a credential type the credentials are null, as for an address
 * the server has not finished. Without a settlement currency the address counts towards the
 * currency it receives.
 */
const address = (
  status: string,
  currency: string,
  credentialType?: string,
  settlement: string | null = null,
) => ({
  id: status,
  status,
  currency,
  settlement_currency: settlement,
  credentials: credentialType === undefined ? null : { type: credentialType, [credentialType]: {} },
})

// A missing USDC wallet is pending but not observed, while a failed one is neither. The EUR
// address is ignored because it does not settle in USDC. A pending address without credentials
// could be either kind, so it counts for both OUSD targets. In the last row an active address does
// not hide a pending one.
test.each([
  ['usdc', [], ['crypto_wallet'], []],
  ['usdc', [address('active', 'usdc', 'crypto_wallet')], [], []],
  ['usdc', [address('failed', 'usdc')], [], []],
  [
    'usdc',
    [address('pending', 'usd', 'us_bank_account', 'usdc'), address('pending', 'eur', 'sepa_bank_account')],
    ['crypto_wallet', 'us_bank_account'],
    ['us_bank_account'],
  ],
  [
    'ousd',
    [address('pending', 'ousd')],
    ['crypto_wallet', 'us_bank_account'],
    ['crypto_wallet', 'us_bank_account'],
  ],
  ['gbp', [], [], []],
  [
    'gbp',
    [address('active', 'gbp', 'gb_bank_account'), address('pending', 'gbp')],
    ['gb_bank_account'],
    ['gb_bank_account'],
  ],
])(
  'for an account in %s with %j, %j are pending and %j are listed as pending',
  (currency, addresses, pending, observed) => {
    const targets = getAutoProvisioningTargets(currency)
    expect(getPendingAddressProvisioningTypes(addresses, targets)).toEqual(pending)
    expect(getObservedPendingAddressProvisioningTypes(addresses, targets)).toEqual(observed)
  },
)

test('two clients share polling at the shorter interval, until both stop', () => {
  const polls: (number | 'stop')[] = []
  const { requestPolling, provisioningPolling } = sharePolling({
    startPolling: (interval) => polls.push(interval),
    stopPolling: () => polls.push('stop'),
  })
  // Stopping a client that never started must not reach the query, so the recorded calls begin
  // with 5000.
  requestPolling.stopPolling()
  provisioningPolling.startPolling(5000)
  requestPolling.startPolling(2000)
  // The other client is still polling, so the query returns to 5000 instead of stopping.
  requestPolling.stopPolling()
  provisioningPolling.stopPolling()
  expect(polls).toEqual([5000, 2000, 5000, 'stop'])
})
