/*
 * Decides whether a person given by email or phone is already a cardholder, comparing normalized
 * forms and reporting none, one or several matches.
 */
import type { CardholderSummary } from '../createCard/cardFormRecords'

export type ExistingCardholderResolution =
  { status: 'none' } | { status: 'unique'; cardholder: CardholderSummary } | { status: 'ambiguous' }

/** Finds the person among the known cardholders: by email, or by phone number if there is no email. */
export function resolveExistingCardholder(
  cardholders: readonly CardholderSummary[],
  email: string,
  phone = '',
): ExistingCardholderResolution {
  const wantedEmail = toComparableEmail(email)
  const wantedPhone = toDigits(phone)
  const matches = cardholders.filter(({ cardholderType, ...known }) => {
    // A cardholder without a type stays a candidate.
    if (cardholderType && cardholderType !== 'individual') return false
    if (wantedEmail) return toComparableEmail(known.email) === wantedEmail
    // Numbers must agree digit for digit, so +1 555 0100 matches 1-555-0100 but not 555-0100.
    // Without the guard, an empty input would match cardholders that have no number.
    return wantedPhone !== '' && toDigits(known.phoneNumber ?? '') === wantedPhone
  })
  const [cardholder] = matches
  if (!cardholder) return { status: 'none' }
  return matches.length === 1 ? { status: 'unique', cardholder } : { status: 'ambiguous' }
}

const toComparableEmail = (email: string) => email.trim().toLowerCase()
const toDigits = (phone: string) => phone.replace(/[^0-9]/g, '')
