/*
 * Table-driven tests of the country, currency and flag rules. Plain functions are called directly,
 * while hooks are rendered inside the provider from `createTestLogic`, which supplies their flags.
 * Many expected results are written as one joined string, so the order of currencies is checked
 * along with their presence. Two tests also compare object identity, because other code memoizes
 * on these results.
 */
import { renderHook } from '@testing-library/react-native'
import { createTestLogic } from '../testing'
import { chooseSupportedCurrencies, type SupportedCurrenciesOptions } from './chooseSupportedCurrencies'
import { type CryptoEligibility, INELIGIBLE_FOR_CRYPTO } from './CryptoEligibility'
import type { HoldraFlags } from './HOLDRA_COUNTRY_CONFIGS'
import { isCrossBorderPayoutEnabled, isTillbookFeatureEnabled } from './moneyMovementFeatures'
import { resolveHoldraMerchantConfig } from './resolveHoldraMerchantConfig'
import { selectStablecoinForDirectFa } from './selectStablecoinForDirectFa'
import { getFinancialAddressFundingCurrencies, getStorageCurrencies } from './storageCurrencies'
import { useFinancialAccountDdaExperience } from './useFinancialAccountDdaExperience'
import { useHoldraMerchantConfig } from './useHoldraMerchantConfig'
import { useV2TopupSupportedCurrencies } from './useV2TopupSupportedCurrencies'

/**
 * The baseline for the cases: each one lays its own flags over this, and `allFlags` takes its
 * names from these keys.
 */
const noFlags: HoldraFlags = {
  mmc_enable_holdra_au_alpha: false,
  mmc_enable_holdra_ca_alpha: false,
  enable_project_ombrel_ousd: false,
  direct_fa_au_alpha_v2: false,
  enable_business_network_fa_to_fa_transfers_aud: false,
  recipient_payouts_cbp_phase_5_kyc_updates_private_preview: false,
  global_payouts_eu_private_preview: false,
}
/**
 * `Object.fromEntries` forgets the key names, hence the cast.
 */
const allFlags = Object.fromEntries(Object.keys(noFlags).map((name) => [name, true])) as HoldraFlags
/**
 * These 21 countries share one expected line per set of flags.
 */
const europe = 'AT BE BG HR CY EE FI FR DE GR IE IT LV LT LU MT NL PT SK SI ES'.split(' ')

/** What a country offers, in one line. */
function describeCountry(country: string, flags: HoldraFlags): string {
  const config = resolveHoldraMerchantConfig(country, flags)
  const { send, defaultCurrency } = config
  const { instantTransfers, fiatTransfers, defaultNetwork, supported } = send
  // `supportedCurrencies` exists only on the supported variant, so the check must come before the
  // read.
  const instant = instantTransfers.supported ? instantTransfers.supportedCurrencies.join(' ') : 'never'
  const held = getStorageCurrencies(config)
  // An extra check on every case that runs through here: each held currency can also be paid in at
  // an address, in the same order.
  expect(getFinancialAddressFundingCurrencies(config)).toEqual(held)
  return [
    `${supported ? 'sends' : 'keeps'} ${defaultCurrency} by ${defaultNetwork}`,
    `at once ${instant}`,
    `to ${fiatTransfers.supportedCountries.length}`,
    `holds ${held.join(' ') || 'nothing'}`,
  ].join(', ')
}

/**
 * `flags` needs only the names that differ from `noFlags`.
 */
type CountryCase = [countries: string[], flags: Partial<HoldraFlags>, offers: string]

// Gated entries expand where they stand in the list: with all flags on, the US holds aud between
// ousd and cad. The country counts move with flags too, as in AU, from 30 to 131 with its two
// flags and 135 with all.
test.each<CountryCase>([
  [['US'], {}, 'sends usd by ach, at once usd usdc gbp, to 101, holds usd gbp eur usdc'],
  [
    ['US'],
    { enable_project_ombrel_ousd: true, mmc_enable_holdra_ca_alpha: true },
    'sends usd by ach, at once usd usdc gbp, to 101, holds usd gbp eur usdc ousd cad',
  ],
  [
    ['US'],
    allFlags,
    'sends usd by ach, at once usd usdc gbp aud, to 105, holds usd gbp eur usdc ousd aud cad',
  ],
  [['GB'], {}, 'sends gbp by fps, at once usd usdc gbp, to 101, holds gbp usd eur'],
  [['GB'], allFlags, 'sends gbp by fps, at once usd usdc gbp aud, to 105, holds gbp usd eur aud'],
  [['AU'], {}, 'keeps aud by becs, at once never, to 30, holds nothing'],
  [
    ['AU'],
    { mmc_enable_holdra_au_alpha: true, direct_fa_au_alpha_v2: true },
    'sends aud by becs, at once never, to 131, holds aud usd gbp eur',
  ],
  [['AU'], allFlags, 'sends aud by becs, at once usd usdc gbp aud, to 135, holds aud usd gbp eur cad'],
  [europe, {}, 'sends eur by sepa_credit_transfer, at once never, to 101, holds nothing'],
  [europe, allFlags, 'sends eur by sepa_credit_transfer, at once never, to 105, holds eur usd gbp'],
])('%j with %j %s', (countries, flags, offers) => {
  // The loop stops at the first country that differs, and the received text shows what that
  // country offers.
  for (const country of countries) expect(describeCountry(country, { ...noFlags, ...flags })).toBe(offers)
})

// Guards the memoization in `useHoldraMerchantConfig`: `toBe` compares references, so an equal but
// rebuilt object would fail.
test('a configuration keeps its identity until its country or a flag changes', () => {
  const { Provider, flags } = createTestLogic()
  const { result, rerender } = renderHook(useHoldraMerchantConfig, { wrapper: Provider, initialProps: 'US' })
  const first = result.current
  expect(first).toMatchObject({ countryCode: 'US' })
  rerender('US')
  expect(result.current).toBe(first)
  // Changes the flag in place; the following render with the same country must pick it up and
  // build a new object.
  flags['enable_project_ombrel_ousd'] = true
  rerender('US')
  expect(result.current).not.toBe(first)
  // CA has no configuration, and the lookup is exact, so lower-case 'us' and '' find nothing
  // either.
  for (const country of ['CA', 'us', '']) {
    rerender(country)
    expect(result.current).toBeNull()
  }
})

// GB and AU have a configuration, so the result comes from it, and AU without flags gives an empty
// list instead of the legacy one. CA and a missing country have none and get the legacy list plus
// aud or cad by flag.
test.each([
  ['GB', {}, ['gbp', 'usd', 'eur']],
  ['AU', {}, []],
  ['CA', { mmc_enable_holdra_ca_alpha: true }, ['usd', 'gbp', 'usdc', 'eur', 'cad']],
  [undefined, allFlags, ['usd', 'gbp', 'usdc', 'eur', 'aud', 'cad']],
])('%s with %j can be paid in %j', (country, flags, currencies) => {
  const { Provider } = createTestLogic({}, flags)
  const { result, rerender } = renderHook(() => useV2TopupSupportedCurrencies(country), { wrapper: Provider })
  const first = result.current
  // Renders again with nothing changed; the very same array must come back.
  rerender({})
  expect(result.current).toBe(first)
  expect(first).toEqual(currencies)
})

/**
 * Lets a case name just the eligibility fields that differ, with the nested onboarding group under
 * a shorter key.
 */
type Changes = Omit<Partial<CryptoEligibility>, 'onboardingCurrencyEligibility'> & {
  onboarding?: Partial<CryptoEligibility['onboardingCurrencyEligibility']>
}
const onboarding = { forOnboarding: true }
const eligible = { includeEligible: true }

// The rows follow the order of checks in `chooseSupportedCurrencies`. For instance,
// `cryptoEnabled` alone gives nothing in US onboarding, which reads the onboarding group instead.
// While loading, `borderedCryptoOnlyEnabled` still answers 'usdc', whereas `borderedCryptoEnabled`
// waits in the US but not in GB.
test.each<[string, SupportedCurrenciesOptions, Changes, string]>([
  ['US', onboarding, { onboarding: { isLoading: true } }, 'loading'],
  ['US', onboarding, { onboarding: { stablecoinOnlyEligible: true }, ousdEnabled: true }, 'usdc ousd'],
  ['US', onboarding, { cryptoEnabled: true }, ''],
  ['US', onboarding, { onboarding: { fiatEligible: true } }, 'usd gbp eur'],
  [
    'US',
    onboarding,
    { onboarding: { fiatEligible: true, stablecoinAddonEligible: true } },
    'usd gbp eur usdc',
  ],
  ['GB', onboarding, {}, 'gbp usd eur'],
  ['US', {}, {}, 'usd gbp eur'],
  ['US', {}, { borderedCryptoOnlyEnabled: true, isBorderedCryptoEligibilityLoading: true }, 'usdc'],
  ['US', {}, { borderedCryptoEnabled: true, isBorderedCryptoEligibilityLoading: true }, 'loading'],
  ['GB', {}, { borderedCryptoEnabled: true, isBorderedCryptoEligibilityLoading: true }, 'gbp usd eur'],
  ['US', {}, { borderedCryptoEligible: true }, 'usd gbp eur'],
  ['US', eligible, { borderedCryptoEligible: true }, 'usd gbp eur usdc'],
  ['US', eligible, { borderedCryptoEligible: true, ousdEnabled: true }, 'usd gbp eur usdc ousd'],
  ['CA', {}, { cryptoEnabled: true }, 'usdc'],
  ['FR', {}, { cryptoEnabled: true, ousdEnabled: true }, 'usdc ousd'],
  ['CA', {}, {}, ''],
])('%s with %j and %j may hold "%s"', (country, options, { onboarding: first, ...changes }, currencies) => {
  const { onboardingCurrencyEligibility } = INELIGIBLE_FOR_CRYPTO
  // Spreading is shallow, so the onboarding group is merged separately; otherwise a partial group
  // would lose its remaining defaults.
  const eligibility = {
    ...INELIGIBLE_FOR_CRYPTO,
    ...changes,
    onboardingCurrencyEligibility: { ...onboardingCurrencyEligibility, ...first },
  }
  // The resolver throws for a country without a configuration, so CA passes null, as the hook
  // would.
  const config = country === 'CA' ? null : resolveHoldraMerchantConfig(country, noFlags)
  const { supportedCurrencies, isLoading } = chooseSupportedCurrencies(country, config, eligibility, options)
  expect(isLoading ? 'loading' : supportedCurrencies.join(' ')).toBe(currencies)
})

// Held currencies match in either case. Holding the other stablecoin, or both, leaves nothing to
// offer: with OUSD not offered the candidate is usdc, so a held ousd gives undefined.
test.each([
  [true, [], 'ousd'],
  [true, ['OUSD'], 'ousd'],
  [true, ['USDC'], 'usdc'],
  [true, ['usdc', 'ousd'], undefined],
  [false, [], 'usdc'],
  [false, ['ousd'], undefined],
  [false, ['usdc', 'eur'], 'usdc'],
])('with OUSD offered: %s, an account beside %j gets %s', (isOffered, heldCurrencies, stablecoin) => {
  const choose = (ousdFlagEnabled: boolean, stablecoinEligible: boolean) =>
    selectStablecoinForDirectFa({ ousdFlagEnabled, stablecoinEligible, heldCurrencies })
  // The flag and the eligibility are switched off in turn, since lacking either one must have the
  // same effect.
  expect(choose(isOffered, true)).toBe(stablecoin)
  expect(choose(true, isOffered)).toBe(stablecoin)
})

// Country and currency are trimmed and compared without regard to case, so ' us' and 'USD ' match.
// Leaving out the currencies counts as holding dollars.
test.each([
  [' us', ['EUR', 'USD '], true, true],
  ['US', undefined, true, true],
  ['US', ['eur'], true, false],
  ['GB', undefined, true, false],
  [undefined, undefined, true, false],
  ['US', undefined, false, false],
])('checking accounts in %j for %j with the flag %s: %s', (country, currencies, isOn, expected) => {
  const { Provider } = createTestLogic({}, { enable_financial_account_dda_experience: isOn })
  const { result } = renderHook(() => useFinancialAccountDdaExperience(country, currencies), {
    wrapper: Provider,
  })
  expect(result.current).toBe(expected)
})

test('a money movement feature is enabled unless disallowed, and one cross-border route is enough', () => {
  // Only 'crypto' is disallowed here, and an empty name counts as enabled.
  const isOpen = (name: string) => isTillbookFeatureEnabled(name, ['crypto'])
  expect([isOpen(''), isOpen('crypto'), isOpen('payout-links')]).toEqual([true, false, true])
  const routes = ['cross-border-uk-phase-0', 'cross-border-uk-us-public-preview', 'crypto']
  // `slice(1)` disallows the last two routes and leaves the first open, which is enough for true;
  // disallowing all three gives false.
  expect([isCrossBorderPayoutEnabled(routes.slice(1)), isCrossBorderPayoutEnabled(routes)]).toEqual([
    true,
    false,
  ])
})
