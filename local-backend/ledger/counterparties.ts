import { findCardMerchant } from './cardMerchants'
import type { Side } from './entries'

/** Someone who pays into a financial account or is paid from one. An outside side refers to it by `id`. */
export type Counterparty = {
  id: string
  name: string
  email?: string
  bank?: { name: string; last4: string }
  /** Set for a business on the business network. */
  profile?: { id: string; username: string }
  wallet?: { address: string; network: string }
  payoutMethod?: string
}

export const counterparties = {
  mill: { id: 'acct_StoneMill', name: 'Stone Creek Mill', email: 'billing@stonecreek.test' },
  dairy: {
    id: 'acct_MeadowDairy',
    name: 'Meadow Dairy',
    email: 'accounts@meadowdairy.test',
    profile: { id: 'profile_MeadowDairy', username: 'meadowdairy' },
  },
  photographer: { id: 'acct_JuneOkafor', name: 'June Okafor', email: 'june@okafor.test' },
  landlord: { id: 'acct_PierProperties', name: 'Pier Properties', email: 'rent@pierproperties.test' },
  cafe: {
    id: 'acct_CornerCafe',
    name: 'Corner Café',
    profile: { id: 'profile_CornerCafe', username: 'cornercafe' },
  },
  hotel: { id: 'ba_QuayHotel', name: 'Quay Hotel', bank: { name: 'First Coastal Bank', last4: '4410' } },
  utility: { id: 'ba_CityPower', name: 'City Power & Light', bank: { name: 'Union Trust', last4: '0072' } },
  wallet: {
    id: 'cw_Outside',
    name: '0x8f3c...b27e',
    wallet: { address: '0x8f3c41d09a6e57b2c8d14f70e93a5b6c02d1b27e', network: 'base' },
  },
} satisfies Record<string, Counterparty>

export const allCounterparties: readonly Counterparty[] = Object.values(counterparties)

/** Undefined for the business's own balances and bank account, and for the platform. */
export function counterpartyOf(side: Side): Counterparty | undefined {
  if (side.kind !== 'outside') return undefined
  const { id, contact } = side
  if (id && contact) return { id, ...contact }
  return allCounterparties.find((party) => party.id === id) ?? findCardMerchant(id)
}
