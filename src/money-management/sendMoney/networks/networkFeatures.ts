import { lookUp } from '@/utils/lookUp'
import type { RecipientNetwork } from './RecipientNetwork'

export const INSTANT_BANK_CAPABILITIES: readonly string[] = [
  'bank_accounts_instant',
  'bank_accounts_rtp',
  'bank_accounts_sepa_instant',
  'bank_accounts_npp',
]

const featuresByNetwork: Record<RecipientNetwork, string> = {
  local: 'bank_accounts_local',
  wire: 'bank_accounts_wire',
  card: 'cards',
  crypto_wallet: 'crypto_wallets',
  pix: 'pix',
  // Which instant scheme it will be depends on the country, so the recipient is given bank transfers as such.
  instant: 'bank_accounts_local',
  link: 'link',
}

const networksByFeature: Record<string, RecipientNetwork> = {
  bank_accounts_local: 'local',
  bank_accounts_wire: 'wire',
  ...Object.fromEntries(INSTANT_BANK_CAPABILITIES.map((feature) => [feature, 'instant'])),
  cards: 'card',
  crypto_wallets: 'crypto_wallet',
  pix: 'pix',
  link: 'link',
}

/** The feature to ask for, so that a recipient can be paid over this network. */
export const networkToRecipientFeature = (network: RecipientNetwork): string => featuresByNetwork[network]

export const recipientFeatureToNetwork = (feature: string): RecipientNetwork | undefined =>
  lookUp(networksByFeature, feature)
