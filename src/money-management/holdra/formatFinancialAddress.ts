/*
 * Formats sort codes and postal addresses as single-line text.
 */
import type { PostalAddress } from '../financialAddress/NormalizedFinancialAddress'

/** 123456 as 12-34-56. */
export const formatGbSortCode = (text: string): string => text.replace(/(\d{2})(\d{2})(\d{2})/, '$1-$2-$3')

export function formatResidentialAddressAsString(address: PostalAddress | null | undefined): string {
  if (!address) return ''
  const { line1, line2, town, city, state, postal_code: postalCode, country } = address
  // Missing and empty parts go before joining, so no stray commas appear: '1 High St', null,
  // 'Leeds' gives '1 High St, Leeds'.
  return [line1, line2, town, city, state, postalCode, country].filter(Boolean).join(', ')
}
