/*
 * Reduces an account to the summary that recipient screens show, and picks the network over which
 * a destination can be paid. Absent data gives null fields or no network, not an error.
 */
import type { RecipientFeatureStatuses } from '../sendMoney/networks/deriveRecipientNetworkStatuses'
import type { RecipientSummary } from './RecipientSummary'
import { getRecipientLegalEntityName, type LegalEntity } from './rules/legalEntity'

type Account = {
  id: string
  name: string | null
  email: string | null
  legal_entity_data: (LegalEntity & { country?: string | null }) | null
}

/**
 * An empty `name` falls through to the legal entity's, and the empty string that a nameless person
 * yields becomes null.
 */
export const getRecipientFromAccount = ({
  id,
  name,
  email,
  legal_entity_data: entity,
}: Account): RecipientSummary => ({
  id,
  name: name || getRecipientLegalEntityName(entity) || null,
  email,
  country: entity?.country ?? null,
})

/** For a screen whose account is still loading. */
export const getRecipientFromAccountOrId = (
  account: Account | null | undefined,
  id: string,
): RecipientSummary => (account ? getRecipientFromAccount(account) : { id, name: null, email: null })

/** The one network over which this kind of destination can be paid. A bank transfer goes before a wire. */
export function getNetworkFromRecipientFeatures(
  features: RecipientFeatureStatuses | null | undefined,
  destination: { type: string } | null | undefined,
): 'card' | 'local' | 'wire' | null {
  // A card never falls back to a bank network.
  if (destination?.type === 'card') return features?.cards?.status === 'active' ? 'card' : null
  // Other known types have no network here, while a missing destination is judged by the bank
  // features below.
  if (destination && destination.type !== 'bank_account') return null
  const { local, wire } = features?.bank_accounts ?? {}
  // With both active the result is 'local'; with only `wire` active it is 'wire'.
  if (local?.status === 'active') return 'local'
  return wire?.status === 'active' ? 'wire' : null
}
