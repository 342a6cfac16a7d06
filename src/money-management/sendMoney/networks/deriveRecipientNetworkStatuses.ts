/*
 * Works out, for each network that is both switched on and supportable by the recipient's account,
 * whether a given destination can be paid over it. Two independent checks feed each entry: the
 * status of the matching account feature, and what the destination itself holds. Networks that
 * fail either check stay in the list with the separate results, so a caller can tell which side is
 * lacking.
 */
import type { OutboundDestination } from '../../recipients/OutboundDestination'
import { isRecipientCountryInEUPrivatePreview } from '../rules/recipientCountries'
import { recipientFeatureToNetwork } from './networkFeatures'
import type { RecipientNetwork } from './RecipientNetwork'

type Feature = { status?: string | null } | null

/** Of a recipient's account. A query may select fewer. */
export type RecipientFeatureStatuses = {
  bank_accounts?: {
    local?: Feature
    wire?: Feature
    rtp?: Feature
    sepa_instant?: Feature
    npp?: Feature
  } | null
  cards?: Feature
  crypto_wallets?: Feature
  pix?: Feature
  link?: Feature
}

type Destination = Omit<OutboundDestination, 'id'> | null | undefined

export type RecipientNetworkStatus = {
  network: RecipientNetwork
  /** Whether the recipient's account has what the network needs. */
  recipientFeatureEnabled: boolean
  destinationEnabled: boolean
  /** Both of them. */
  enabled: boolean
}

export type RecipientNetworkFacts = {
  /** What the recipient's account could have. */
  supportableFeatures: readonly string[] | null | undefined
  recipientFeatures: RecipientFeatureStatuses | null | undefined
  destination: Destination
  recipientCountry: string | null | undefined
  domesticWiresEnabled: boolean
  crossBorderWiresEnabled: boolean
  payoutToCardsEnabled: boolean
  instantToBankEnabled: boolean
  cryptoEnabled: boolean
}

/**
 * Destination types that suit each network. Apple Pay counts as a card.
 */
const kinds: Record<RecipientNetwork, readonly string[]> = {
  local: ['bank_account'],
  wire: ['bank_account'],
  instant: ['bank_account'],
  card: ['card', 'apple_pay'],
  crypto_wallet: ['crypto_wallet'],
  pix: ['pix'],
  link: ['link'],
}

/** Judges by the destination's type alone, and so also before its details are known. */
export const destinationKindSupportsNetwork = (
  destination: Destination,
  network: RecipientNetwork,
): boolean => (destination ? kinds[network].includes(destination.type) : false)

/**
 * Stricter than `destinationKindSupportsNetwork`, since it needs the details to be present. A bank
 * account is enough for instant, while local and wire must also be among its enabled delivery
 * schemes; a missing list counts as no.
 */
export function destinationSupportsNetwork(destination: Destination, network: RecipientNetwork): boolean {
  if (!destination) return false
  switch (network) {
    case 'card':
      return Boolean(destination.card || destination.applePay)
    case 'crypto_wallet':
      return Boolean(destination.cryptoWallet)
    case 'pix':
      return Boolean(destination.pix)
    case 'instant':
      return Boolean(destination.bankAccount)
    case 'link':
      return destination.type === 'link'
    case 'local':
    case 'wire':
      return destination.bankAccount?.enabledDeliverySchemes?.includes(network) ?? false
  }
}

function getFeature(
  network: RecipientNetwork,
  features: RecipientFeatureStatuses | null | undefined,
  country: string | null | undefined,
): Feature | undefined {
  const banks = features?.bank_accounts
  switch (network) {
    case 'card':
      return features?.cards
    case 'crypto_wallet':
      return features?.crypto_wallets
    // Instant bank payouts rest on a different feature in each region, so the country picks the
    // field. An unknown country gives undefined, which counts as not enabled.
    case 'instant':
      if (country === 'US') return banks?.rtp
      if (isRecipientCountryInEUPrivatePreview(country ?? '')) return banks?.sepa_instant
      return country === 'AU' ? banks?.npp : undefined
    case 'local':
    case 'wire':
      return banks?.[network]
    case 'pix':
    case 'link':
      return features?.[network]
  }
}

/** Lists the networks that the recipient could have, with whether this destination can be paid over them now. */
export function deriveRecipientNetworkStatuses(facts: RecipientNetworkFacts): RecipientNetworkStatus[] {
  // The order here is the order of the result.
  const offered: [network: RecipientNetwork, isOffered: boolean][] = [
    ['link', true],
    ['local', true],
    ['wire', facts.domesticWiresEnabled || facts.crossBorderWiresEnabled],
    ['card', facts.payoutToCardsEnabled],
    ['instant', facts.instantToBankEnabled],
    ['crypto_wallet', facts.cryptoEnabled],
    ['pix', true],
  ]
  // Without supportable features the set is empty, and so is the result. Several features that map
  // to one network still give a single entry.
  const supportable = new Set(facts.supportableFeatures?.map(recipientFeatureToNetwork))
  return offered
    .filter(([network, isOffered]) => isOffered && supportable.has(network))
    .map(([network]) => {
      // Suppose local and wire are both offered, supportable and active, but the bank account's
      // enabled schemes are just `local`. Local comes out enabled; wire is still listed, with
      // `recipientFeatureEnabled` true, `destinationEnabled` false and `enabled` false.
      const feature = getFeature(network, facts.recipientFeatures, facts.recipientCountry)
      // Any status but `active` counts as not enabled, as does a feature that the query did not
      // select.
      const recipientFeatureEnabled = feature?.status === 'active'
      const destinationEnabled = destinationSupportsNetwork(facts.destination, network)
      const enabled = recipientFeatureEnabled && destinationEnabled
      return { network, recipientFeatureEnabled, destinationEnabled, enabled }
    })
}
