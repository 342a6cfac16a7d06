/*
 * Works out which cashback a card may advertise and on what terms. A capability picks a row of
 * fixed terms, and the merchant's country and the flags decide whether that row applies or gives
 * way to the terms for no cashback. The hook caches this result for a component, while
 * `resolveCommonCashbackRate` runs the same resolution over several capabilities and compares the
 * rates.
 */
import { message, type MessageDescriptor } from '@wisp/intl'
import { useMemo } from 'react'
import { lookUp } from '@/utils/lookUp'
import {
  CARD_CARDORA_CAPABILITIES_BY_USECASE as capabilities,
  type CardCardoraCapability,
  toCardCardoraCapability,
} from '../record/cardPrograms'

/** Each text has a `TermsLink` around the terms' title, which leads to `termsUrl`. */
export const disclaimerMessages = {
  tolvin: message({
    id: 'money_management_common.cardCashback.disclaimer.tolvin',
    defaultMessage:
      '*For eligible customers who open a Corporate card issued by Tolvin Bank, subject to <TermsLink>Zorvak Cardora Rewards Program Terms</TermsLink>.',
  }),
  holvaTarne: message({
    id: 'money_management_common.cardCashback.disclaimer.holvaTarne',
    defaultMessage:
      '*For eligible purchases made with a Prepaid Card issued by Holva Tarne Bank, subject to <TermsLink>Zorvak Cardora Rewards Program Terms</TermsLink>.',
  }),
  generic: message({
    id: 'money_management_common.cardCashback.disclaimer.generic',
    defaultMessage:
      '*For eligible customers, subject to <TermsLink>Zorvak Cardora Rewards Program Terms</TermsLink>.',
  }),
}

type CardFeature = 'cashback' | 'instantAccess' | 'premiumCard' | 'creditLine' | 'zeroApr'

type CashbackTerms = {
  /** As a fraction of the amount spent: 0.02 is 2 %. */
  cashbackRate: number
  disclaimer: MessageDescriptor | null
  /**
   * Spelled `holva_tarne` here but `holvaTarne` as a key of `disclaimerMessages`, so the type
   * cannot serve as that key.
   */
  disclaimerType: 'holva_tarne' | 'tolvin' | 'generic' | null
  termsUrl: string | null
  /** What to advertise. */
  features: readonly CardFeature[]
}

export type CardCashbackConfig = CashbackTerms & {
  cardCardoraCapability: CardCardoraCapability | null
  isCashbackEnabled: boolean
  /**
   * Follows from the capability alone, so it can be true while cashback is off.
   */
  isMastercardVariant: boolean
}

const rewardsTerms = 'https://zorvak.com/legal/cardora/rewards-program-terms'
const ukRewardsTerms = 'https://zorvak.com/gb/legal/cardora/rewards-program-terms'

const noCashback: CashbackTerms = {
  cashbackRate: 0,
  disclaimer: null,
  disclaimerType: null,
  termsUrl: null,
  features: [],
}

/**
 * The terms that hold once cashback is offered; `isOffered` in `resolveCardCashbackConfig` decides
 * that separately. The `Record` type makes a new capability fail to compile until it has a row.
 */
const termsByCapability: Readonly<Record<CardCardoraCapability, CashbackTerms>> = {
  [capabilities.CARD_CARDORA_DIRECT_FA_US_MASTERCARD]: {
    cashbackRate: 0.02,
    disclaimer: disclaimerMessages.holvaTarne,
    disclaimerType: 'holva_tarne',
    termsUrl: rewardsTerms,
    features: ['cashback', 'instantAccess', 'premiumCard'],
  },
  [capabilities.CARD_CARDORA_MANAGED_CHARGE_CARD]: {
    cashbackRate: 0.015,
    disclaimer: disclaimerMessages.tolvin,
    disclaimerType: 'tolvin',
    termsUrl: rewardsTerms,
    features: ['cashback', 'creditLine', 'zeroApr'],
  },
  [capabilities.CARD_CARDORA_DIRECT_FA_NON_US]: {
    cashbackRate: 0.01,
    disclaimer: disclaimerMessages.generic,
    disclaimerType: 'generic',
    termsUrl: ukRewardsTerms,
    features: ['cashback', 'instantAccess'],
  },
  [capabilities.CARD_CARDORA_DIRECT_FA_STABLECOIN]: {
    cashbackRate: 0.02,
    disclaimer: disclaimerMessages.generic,
    disclaimerType: 'generic',
    termsUrl: rewardsTerms,
    features: ['cashback', 'instantAccess', 'premiumCard'],
  },
  [capabilities.CARD_CARDORA_DIRECT_FA_US]: noCashback,
}

type Circumstances = {
  merchantCountry: string | null | undefined
  ukCashbackEnabledFlag: boolean
  stablecoinCashbackEnabledFlag: boolean
}

type CashbackOptions = Circumstances & { capability: string | null | undefined }

export function resolveCardCashbackConfig({
  capability,
  merchantCountry,
  ukCashbackEnabledFlag,
  stablecoinCashbackEnabledFlag,
}: CashbackOptions): CardCashbackConfig {
  // A capability left out here counts as not offered, even if it has terms above.
  const isOffered = {
    [capabilities.CARD_CARDORA_DIRECT_FA_US_MASTERCARD]: true,
    [capabilities.CARD_CARDORA_MANAGED_CHARGE_CARD]: true,
    [capabilities.CARD_CARDORA_DIRECT_FA_NON_US]: ukCashbackEnabledFlag && merchantCountry === 'GB',
    [capabilities.CARD_CARDORA_DIRECT_FA_STABLECOIN]: stablecoinCashbackEnabledFlag,
    [capabilities.CARD_CARDORA_DIRECT_FA_US]: false,
  }
  // An unknown capability and one that is not offered both end in `noCashback`. For the stablecoin
  // card with its flag off, the first lookup gives false, so its 0.02 is not read and the rate is
  // 0.
  const terms = (lookUp(isOffered, capability) && lookUp(termsByCapability, capability)) || noCashback
  return {
    ...terms,
    cardCardoraCapability: toCardCardoraCapability(capability) ?? null,
    isCashbackEnabled: terms.cashbackRate > 0,
    isMastercardVariant:
      capability === capabilities.CARD_CARDORA_DIRECT_FA_US_MASTERCARD ||
      capability === capabilities.CARD_CARDORA_DIRECT_FA_STABLECOIN,
  }
}

export function useCardCashbackConfig({
  capability,
  merchantCountry,
  ukCashbackEnabledFlag,
  stablecoinCashbackEnabledFlag,
}: CashbackOptions): CardCashbackConfig {
  // The dependencies are the single values, not the options object, which a caller may build anew
  // on each render. An input added to `CashbackOptions` has to join this list too, or the result
  // goes stale.
  return useMemo(
    () =>
      resolveCardCashbackConfig({
        capability,
        merchantCountry,
        ukCashbackEnabledFlag,
        stablecoinCashbackEnabledFlag,
      }),
    [capability, merchantCountry, ukCashbackEnabledFlag, stablecoinCashbackEnabledFlag],
  )
}

/** The rate that holds for all the capabilities, or null if they differ or one earns no cashback. */
export function resolveCommonCashbackRate({
  capabilities: given,
  ...circumstances
}: Circumstances & { capabilities: readonly string[] }): number | null {
  // The set merges equal rates, so its size tells whether they agree: 0.02 twice leaves one entry,
  // 0.02 and 0.015 leave two.
  const rates = new Set(
    given.map((capability) => resolveCardCashbackConfig({ capability, ...circumstances }).cashbackRate),
  )
  const [rate] = rates
  // An empty list gives size 0 and so null. The test of `rate` itself turns a shared 0 into null.
  return rates.size === 1 && rate ? rate : null
}
