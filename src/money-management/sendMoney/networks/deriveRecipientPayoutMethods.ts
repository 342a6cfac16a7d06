import { isTillbookFeatureEnabled } from '../../holdra/moneyMovementFeatures'
import { INSTANT_BANK_CAPABILITIES, recipientFeatureToNetwork } from './networkFeatures'
import type { RecipientNetwork } from './RecipientNetwork'

/** The order in which networks are offered. */
export const NETWORK_DISPLAY_ORDER: readonly RecipientNetwork[] = [
  'instant',
  'local',
  'wire',
  'card',
  'crypto_wallet',
  'pix',
  'link',
]

type Circumstances = {
  /** The features that the recipient's account could have. */
  capabilities: readonly string[]
  merchantConfiguration: { country: string; disallowedFeatures: readonly string[] }
  recipientCountry: string
  canSendPayoutLink: boolean
  hasExistingCardDestination: boolean
  hasCryptoCapability: boolean
  borderlessCryptoEnabled: boolean
  hasNonZeroFaBalance?: boolean
}

/** The ways of paying to choose from when a recipient is set up, in the order in which they are offered. */
export function deriveRecipientPayoutMethods(given: Circumstances): (RecipientNetwork | 'payout_link')[] {
  const { country, disallowedFeatures } = given.merchantConfiguration
  const isEnabled = (feature: string) => isTillbookFeatureEnabled(feature, disallowedFeatures)
  const hasLinkRoute =
    given.hasCryptoCapability ||
    (isEnabled('payout-links-multi-currency') && given.hasNonZeroFaBalance === true) ||
    (country === given.recipientCountry && !given.borderlessCryptoEnabled)
  const offersLink = isEnabled('payout-links') && given.canSendPayoutLink && hasLinkRoute

  const networks = new Set(
    given.capabilities
      .filter((capability) => capability !== 'cards' || given.hasExistingCardDestination)
      .filter((capability) => !INSTANT_BANK_CAPABILITIES.includes(capability) || isEnabled('instant-to-bank'))
      .map(recipientFeatureToNetwork),
  )
  return [
    ...(offersLink ? (['payout_link'] as const) : []),
    ...NETWORK_DISPLAY_ORDER.filter((network) => networks.has(network)),
  ]
}
