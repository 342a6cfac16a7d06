import type { PostalAddress } from '../financialAddress/NormalizedFinancialAddress'

/** In groups of four, as it is printed. */
export const formatIban = (text: string): string =>
  text
    .replace(/\s/g, '')
    .match(/.{1,4}/g)
    ?.join(' ') ?? ''

/** 123456 as 12-34-56. */
export const formatGbSortCode = (text: string): string => text.replace(/(\d{2})(\d{2})(\d{2})/, '$1-$2-$3')

export function formatResidentialAddressAsString(address: PostalAddress | null | undefined): string {
  if (!address) return ''
  const { line1, line2, town, city, state, postal_code: postalCode, country } = address
  return [line1, line2, town, city, state, postalCode, country].filter(Boolean).join(', ')
}
