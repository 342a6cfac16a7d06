/*
 * Pins down the stablecoin rules: tokens and flows per network, where balances can be funded, what
 * a wallet can be paid in, and the ban on holding both USDC and OUSD. The functions are pure, so
 * each case is just input and expected result.
 */
import {
  getStablecoinDisplayToken,
  getSupportedNetworksForCurrency,
  isBridgedOrWrappedToken,
  isStablecoinNetworkSupported,
} from './cryptoNetworks'
import {
  getPreferredNetworkForCurrencyAndFlow,
  getSelectableFundingNetworks,
  getSupportableFundingCurrencies,
  isFundingNetworkProvisionable,
  isFundingNetworkSupported,
} from './fundingNetworks'
import { getSendFlowWalletCurrencies } from './getSendFlowWalletCurrencies'
import {
  capStablecoinToSingleHolding,
  hasSiblingMutuallyExclusiveStablecoinOwner,
  preferOusdOverUsdcWhenBothCandidates,
} from './stablecoins'

// The "toString" row guards against finding inherited object members, and "eurc" has no table, so
// both fall back to the upper-case code.
test.each([
  ['usdc', 'norvane', 'USDC.e', true],
  ['usdc', 'base', 'USDC', false],
  ['usdc', 'toString', 'USDC', false],
  ['usdsui', 'sui', 'USDsui', true],
  ['eurc', 'base', 'EURC', false],
])('%s on %s is %s', (currency, network, token, isBridged) => {
  expect(getStablecoinDisplayToken(currency, network)).toBe(token)
  expect(isBridgedOrWrappedToken(currency, network)).toBe(isBridged)
})

// USDC on sui is for payouts only, so leaving out the flow gives false. A missing currency counts
// as USDC.
test.each([
  ['usdc', 'sui', undefined, false],
  ['usdc', 'sui', 'payout', true],
  ['usdc', 'sui', 'funding', false],
  [undefined, 'base', 'funding', true],
  ['usdt', 'tron', 'funding', false],
  ['eurc', 'base', 'payout', false],
] as const)('%s on %s for %s: %s', (currency, network, flow, isSupported) => {
  expect(isStablecoinNetworkSupported(currency, network, flow)).toBe(isSupported)
})

test('OUSD can be funded on more networks than new addresses can be created on', () => {
  expect(isFundingNetworkSupported('ousd', 'arbitrum')).toBe(true)
  expect(isFundingNetworkProvisionable('ousd', 'arbitrum')).toBe(false)
  expect(getSupportableFundingCurrencies('ousd', 'arbitrum')).toEqual(['USDC'])
  expect(getSupportableFundingCurrencies('ousd', 'norvane')).toEqual(['OUSD', 'USDC.e'])
  // OUSD has no funding entry for sui, so the currency itself is returned.
  expect(getSupportableFundingCurrencies('ousd', 'sui')).toEqual(['OUSD'])
  // An existing polygon address keeps that network selectable, while sui is dropped because it
  // cannot fund OUSD at all. The order is that of the network list.
  expect(getSelectableFundingNetworks('OUSD', ['sui', 'polygon'])).toEqual([
    'base',
    'ethereum',
    'polygon',
    'solana',
    'norvane',
  ])
  expect(getSelectableFundingNetworks(undefined, [])).toEqual(
    getSupportedNetworksForCurrency('usdc').filter((network) => network !== 'sui'),
  )
})

// Only the flow "fund" prefers norvane; otherwise, or when norvane is not offered, the first
// network wins.
test.each([
  ['fund', ['base', 'norvane'], 'norvane'],
  ['funding', ['base', 'norvane'], 'base'],
  ['fund', ['base'], 'base'],
  ['fund', [], undefined],
])('OUSD for %s among %j prefers %s', (flow, networks, preferred) => {
  expect(getPreferredNetworkForCurrencyAndFlow('ousd', flow, networks)).toBe(preferred)
})

test('a wallet can be paid in the stablecoins of its networks', () => {
  expect(getSendFlowWalletCurrencies(['ethereum'])).toEqual(['ousd'])
  // The result follows the order of the candidates, not of the networks.
  expect(getSendFlowWalletCurrencies(['sui', 'base'])).toEqual(['usdsui', 'ousd'])
  expect(getSendFlowWalletCurrencies([])).toEqual([])
})

test('a business holds one of two stablecoins', () => {
  expect(capStablecoinToSingleHolding('usdc', ['usdc'])).toBe('usdc')
  expect(capStablecoinToSingleHolding('ousd', ['USDC'])).toBeUndefined()
  expect(preferOusdOverUsdcWhenBothCandidates(['usdc', 'ousd', 'eur'], [])).toEqual(['ousd', 'eur'])
  // Holding OUSD already settles the choice, so no candidate is dropped.
  expect(preferOusdOverUsdcWhenBothCandidates(['usdc', 'ousd', 'eur'], ['OUSD'])).toHaveLength(3)

  const accounts = [
    { id: 'fa_1', status: 'open', heldCurrencies: ['usdc'] },
    { id: 'fa_2', status: 'closed', heldCurrencies: ['ousd'] },
  ]
  // The asked account is left out and a closed one does not count, so fa_1 has no rival, while
  // fa_2 has the open fa_1.
  expect(hasSiblingMutuallyExclusiveStablecoinOwner(accounts, 'fa_1')).toBe(false)
  expect(hasSiblingMutuallyExclusiveStablecoinOwner(accounts, 'fa_2')).toBe(true)
})
