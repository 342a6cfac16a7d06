/**
 * Turns payment details into short display text: masked cards and accounts, grouped numbers,
 * expiry dates and shortened addresses. The functions keep no state, and the larger ones build on
 * the smaller. Masking only puts dots in front of `last4`, which is shown as given, so callers
 * must pass just the last digits.
 */
export const MASKED_DIGITS = '••••'
export const MASKED_DIGITS_CARDS = '••'

type CardInfo = { brand: string; last4: string }
type BankAccountInfo = { bankName?: string | null; last4: string }

export type PaymentMethodInfo =
  | ({ type: 'card' } & CardInfo)
  | ({ type: 'bank_account' } & BankAccountInfo)
  | { type: 'unknown'; name: string; last4: string }

export function formatLast4(last4: string): string {
  return `${MASKED_DIGITS} ${last4}`
}

export function formatLast4Cards(last4: string): string {
  return `${MASKED_DIGITS_CARDS} ${last4}`
}

/**
 * Lowercases the rest of each word, so 'VISA' becomes 'Visa' and 'american_express' becomes
 * 'American Express'.
 */
export function formatBrandName(brand: string): string {
  return brand
    .split('_')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(' ')
}

export function formatCard({ brand, last4 }: CardInfo): string {
  return `${formatBrandName(brand)} ${formatLast4(last4)}`
}

export function formatBankAccount({ bankName, last4 }: BankAccountInfo): string {
  return bankName ? `${bankName} ${formatLast4(last4)}` : formatLast4(last4)
}

export function formatPaymentMethodInfo(info: PaymentMethodInfo): string {
  switch (info.type) {
    case 'card':
      return formatCard(info)
    case 'bank_account':
      return formatBankAccount(info)
    case 'unknown':
      return `${info.name} ${formatLast4(info.last4)}`
  }
}

export function formatCardNumber(digits: string): string {
  return inGroups(digits, 4).join(' ')
}

export function formatIban(iban: string): string {
  // Existing whitespace goes first so that groups do not depend on how the IBAN was typed. If
  // nothing is left, the input is returned.
  return inGroups(iban.replace(/\s/g, ''), 4).join(' ') || iban
}

export function formatSortCode(code: string): string {
  const digits = code.replace(/\D/g, '')
  // Only exactly six digits are regrouped, so a partly typed code stays as the user entered it.
  return digits.length === 6 ? inGroups(digits, 2).join('-') : code
}

/** With spaces around the slash, as printed on the card. */
export function formatExpiryDate(month: number | string, year: number | string): string {
  return `${twoDigitMonth(month)} / ${String(year).slice(-2)}`
}

export function formatCardExpiry(month?: number | null, year?: number | null): string | null {
  // A month or year of 0 is treated like an absent one and gives null.
  return month && year ? `${twoDigitMonth(month)}/${String(year).slice(-2)}` : null
}

/** A card is valid through the end of its expiry month, in the device's time zone. */
export function isCardExpired(expMonth?: number | null, expYear?: number | null, now = new Date()): boolean {
  if (!expMonth || !expYear) return false
  const year = now.getFullYear()
  // `getMonth()` starts at 0, hence the 1: in June 2026, 5/2026 is expired and 6/2026 is not. The
  // year must have four digits, as 27 would count as long past.
  return expYear < year || (expYear === year && expMonth < now.getMonth() + 1)
}

export function formatCryptoAddress(address: string, keep = 4): string {
  return address.length > 2 * keep ? `${address.slice(0, keep)}...${address.slice(-keep)}` : address
}

function twoDigitMonth(month: number | string) {
  return String(month).padStart(2, '0')
}

function inGroups(text: string, size: number): string[] {
  // The last group may be shorter: 15 digits in fours end with a group of 3. `match` gives null
  // for empty text, which becomes an empty list.
  return text.match(new RegExp(`.{1,${size}}`, 'gs')) ?? []
}
