/*
 * Resolves a merchant's starting configuration through the hook and compares currency, network and
 * refused features for a range of countries and flags. Each row goes through resolve, which fills
 * in defaults for a US merchant and renders the hook inside a test provider. The same table then
 * renders again to check that the result keeps its identity, which matters to anything that
 * memoizes on it.
 */
import { renderHook } from '@testing-library/react-native'
import { createTestLogic } from '../../testing'
import type { MerchantConfigFlags } from './merchantConfigFlags'
import {
  type MerchantConfiguration,
  useResolveMerchantConfiguration,
} from './useResolveMerchantConfiguration'

/**
 * isAUAlphaEnabled is not an option of the hook; resolve takes it out and hands it to the test
 * logic instead.
 */
type Options = Partial<Parameters<typeof useResolveMerchantConfiguration>[0]> & { isAUAlphaEnabled?: boolean }

/**
 * Crypto is disabled by default, so rows that leave cryptoDisabled alone expect crypto among the
 * refused features, except where borderlessCryptoEnabled is set.
 */
function resolve({ isAUAlphaEnabled = false, ...options }: Options) {
  const { Provider } = createTestLogic({}, { mmc_enable_holdra_au_alpha: isAUAlphaEnabled })
  const useConfiguration = () =>
    useResolveMerchantConfiguration({
      merchantCountry: 'US',
      cryptoDisabled: true,
      borderlessCryptoEnabled: false,
      isCorvaneUserWithSfaOnboardingEnabled: false,
      ...options,
      // A new object on each render, as some callers pass it.
      flags: { money_management_enabled: true, ...options.flags },
    })
  return renderHook(useConfiguration, { wrapper: Provider })
}

/**
 * Expected at the front of the list in every row, ahead of the features that the row names itself.
 */
const unreleased =
  'payout-links-multi-currency tax-reporting-1099-tin tax-reporting-w8w9 bacs-inbound-transfers'
/**
 * Expected at the end of the list for both AU rows, whether or not the alpha is enabled.
 */
const australian = 'cardora scheduled-payouts v2v1-balance-transfer'
/**
 * The order of the words matters, since the lists are compared as joined strings. The first part
 * ends in a space to keep two names apart.
 */
const everyFeature =
  'instant-payouts fa-instant-transfer instant-to-bank cross-border-wires cross-border-uk-us-public-preview ' +
  'inbound-transfers domestic-wires crypto payout-links'
const euPreview: MerchantConfigFlags = { global_payouts_eu_private_preview: true }

// An empty configuration object checks nothing but the refused features. The first two rows have a
// tillbook flag and do not list instant-to-bank; the third has none and does. For CA, cad is kept
// as the currency while jpy gives way to usd.
test.each<[Options, Partial<MerchantConfiguration>, disallowed: string]>([
  [{ flags: { global_payouts_tillbook_rtp: true } }, { currency: 'usd', defaultNetwork: 'ach' }, 'crypto'],
  [{ flags: { global_payouts_tillbook_au_instant_to_bank: true }, cryptoDisabled: false }, {}, ''],
  [{ isCorvaneUserWithSfaOnboardingEnabled: true }, { currency: 'usdc' }, 'instant-to-bank crypto'],
  [
    { flags: { global_payouts_instant_payouts_circuit_breaker: true } },
    {},
    'instant-payouts instant-to-bank crypto',
  ],
  [
    { merchantCountry: 'GB', flags: { outbound_payments_disabled_debit_cards_uk: true } },
    { currency: 'gbp', storageCurrencies: ['gbp'], defaultNetwork: 'fps' },
    'instant-payouts instant-to-bank inbound-transfers domestic-wires crypto',
  ],
  [
    { merchantCountry: 'GB', flags: { money_management_enabled: false } },
    { storageCurrencies: ['gbp', 'usd', 'eur'] },
    'instant-to-bank inbound-transfers domestic-wires crypto',
  ],
  [
    { merchantCountry: 'FR' },
    { currency: 'eur', defaultNetwork: 'sepa_credit_transfer' },
    'fa-instant-transfer instant-to-bank cross-border-uk-us-public-preview crypto inbound-transfers domestic-wires payout-links',
  ],
  [
    { merchantCountry: 'FR', flags: euPreview },
    {},
    'fa-instant-transfer instant-to-bank crypto inbound-transfers domestic-wires payout-links',
  ],
  [
    { merchantCountry: 'AU' },
    { currency: 'usd', storageCurrencies: ['usd'], defaultNetwork: 'ach' },
    `${everyFeature} ${australian}`,
  ],
  [
    { merchantCountry: 'AU', isAUAlphaEnabled: true },
    { currency: 'aud', defaultNetwork: 'becs' },
    `instant-payouts fa-instant-transfer instant-to-bank crypto inbound-transfers domestic-wires ${australian}`,
  ],
  [
    { merchantCountry: 'CA', merchantDefaultCurrency: 'cad' },
    { currency: 'cad', storageCurrencies: ['cad'], defaultNetwork: 'ach' },
    everyFeature,
  ],
  [{ merchantCountry: 'CA', merchantDefaultCurrency: 'jpy' }, { currency: 'usd' }, everyFeature],
  [
    { borderlessCryptoEnabled: true },
    { currency: 'usdc', storageCurrencies: ['usdc'] },
    'instant-to-bank inbound-transfers',
  ],
])('%j starts from %j without %s', (options, configuration, disallowed) => {
  const { result, rerender } = resolve(options)
  const first = result.current
  expect(first).toMatchObject(configuration)
  // An empty third column would leave a trailing space after the unreleased features, hence the
  // trim.
  expect(first.disallowedFeatures.join(' ')).toBe(`${unreleased} ${disallowed}`.trim())
  // The hook's callback takes no props, so this argument is ignored and the options stay the same;
  // only the objects built around them are new.
  rerender({})
  // toBe compares identity, so an equal but rebuilt configuration would fail.
  expect(result.current).toBe(first)
})
