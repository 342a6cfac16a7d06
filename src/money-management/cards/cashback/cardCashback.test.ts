/*
 * Checks the cashback terms that follow from a card's capability, the merchant's country and the
 * two flags, then the rate shared by several capabilities. Expected values are written out and not
 * read from the table, so a change of rate or disclaimer type there has to be made here as well.
 */
import { CARD_CARDORA_CAPABILITIES_BY_USECASE as capabilities } from '../record/cardPrograms'
import { resolveCardCashbackConfig, resolveCommonCashbackRate } from './cardCashback'

const {
  CARD_CARDORA_DIRECT_FA_US_MASTERCARD: usMastercard,
  CARD_CARDORA_MANAGED_CHARGE_CARD: chargeCard,
  CARD_CARDORA_DIRECT_FA_NON_US: nonUs,
  CARD_CARDORA_DIRECT_FA_STABLECOIN: stablecoin,
  CARD_CARDORA_DIRECT_FA_US: us,
} = capabilities

const on = { ukCashbackEnabledFlag: true, stablecoinCashbackEnabledFlag: true }
const off = { ukCashbackEnabledFlag: false, stablecoinCashbackEnabledFlag: false }

test.each([
  [usMastercard, 'US', off, 0.02, 'holva_tarne', true],
  [chargeCard, 'US', off, 0.015, 'tolvin', false],
  [nonUs, 'GB', on, 0.01, 'generic', false],
  [nonUs, 'GB', off, 0, null, false],
  [nonUs, 'FR', on, 0, null, false],
  [stablecoin, 'US', on, 0.02, 'generic', true],
  [stablecoin, 'US', off, 0, null, true],
  [us, 'US', on, 0, null, false],
  ['constructor', 'US', on, 0, null, false],
])('%s in %s with %j', (capability, merchantCountry, flags, cashbackRate, disclaimerType, isMastercard) => {
  // The name `constructor` exists on plain objects but is no capability, so it must come back as
  // null with no cashback.
  const config = resolveCardCashbackConfig({ capability, merchantCountry, ...flags })
  expect(config).toMatchObject({
    cardCardoraCapability: capability === 'constructor' ? null : capability,
    isCashbackEnabled: cashbackRate > 0,
    isMastercardVariant: isMastercard,
    cashbackRate,
    disclaimerType,
  })
  expect(config.features.includes('cashback')).toBe(cashbackRate > 0)
})

// In the third case both rates are equal, yet 0 counts as no common rate.
test.each([
  [[usMastercard, stablecoin], 0.02],
  [[usMastercard, chargeCard], null],
  [[us, us], null],
  [[], null],
])('the common rate of %j is %s', (given, rate) => {
  expect(resolveCommonCashbackRate({ capabilities: given, merchantCountry: 'US', ...on })).toBe(rate)
})
