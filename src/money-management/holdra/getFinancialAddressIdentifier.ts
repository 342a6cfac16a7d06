/*
 * Picks the value that stands for an address in short form, trying the configured candidates
 * against the credential details. The result is null without a configuration, details or a usable
 * value.
 */
import type { FinancialAddressCredentials } from '../financialAddress/NormalizedFinancialAddress'
import type { BankAccountConfig, IdentifierCandidate } from './bankAccountConfigs'
import { isText } from './buildFinancialAddressItems'

export type FinancialAddressIdentifier = IdentifierCandidate & { value: string }

/** An address's short identifier. `value` is complete; `format` says how much of it to show. */
export function getFinancialAddressIdentifier(
  credentials: FinancialAddressCredentials | null | undefined,
  config: BankAccountConfig | undefined,
): FinancialAddressIdentifier | null {
  const details: Record<string, unknown> | null | undefined = config && credentials?.[config.credentialType]
  if (!config || !details) return null
  // List order is priority: a candidate whose value is missing or '' gives way to the next.
  for (const candidate of config.presentation.identifier) {
    const value = details[candidate.key]
    if (isText(value)) return { ...candidate, value }
  }
  return null
}
