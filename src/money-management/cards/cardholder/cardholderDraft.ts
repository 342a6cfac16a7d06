/*
 * Converts a cardholder between the draft, the values of the form and the summary of an existing
 * cardholder. The date of birth changes its type on the way: three numbers in a draft, text in the
 * form, with null and the empty string as counterparts. The form has no field for the sponsor, so
 * the way back to a draft needs a base to take it from.
 */
import type {
  CardholderDraft,
  CardholderFormValues,
  CardholderSummary,
  DateOfBirth,
} from '../createCard/cardFormRecords'

/** "1990-07-04" or "1990-7-4". Null without a complete date. */
export function parseDateOfBirth(text: string): DateOfBirth | null {
  // A missing part is undefined and an unreadable one NaN; like 0, both count as incomplete, so
  // "1990" gives null. Whether the day exists is not checked: "1999-02-30" gives 1999, 2 and 30.
  const [year, month, day] = text.split('-').map(Number)
  return year && month && day ? { year, month, day } : null
}

function formatDateOfBirth(date: DateOfBirth | null): string {
  const { year, month, day } = date ?? {}
  const twoDigits = (part: number) => String(part).padStart(2, '0')
  // An incomplete date gives no text at all, not a partial one. Month 7 and day 4 are padded to
  // "07" and "04".
  return year && month && day ? `${year}-${twoDigits(month)}-${twoDigits(day)}` : ''
}

/** A draft is only made once the terms have been accepted. */
export const formValuesFromDraft = ({ billingAddress, ...draft }: CardholderDraft): CardholderFormValues => ({
  cardholderFirstName: draft.firstName,
  cardholderLastName: draft.lastName,
  cardholderName: draft.name,
  cardholderEmail: draft.email,
  cardholderPhone: draft.phone,
  cardholderDateOfBirth: formatDateOfBirth(draft.dateOfBirth),
  billingAddress: {
    address: billingAddress?.line1 ?? '',
    address2: billingAddress?.line2 ?? '',
    locality: billingAddress?.city ?? '',
    subregion: billingAddress?.state ?? '',
    postalCode: billingAddress?.postalCode ?? '',
    countryCode: billingAddress?.country ?? '',
  },
  acceptedTerms: true,
})

/**
 * Only what the form lacks, the sponsor, survives from the base. A field emptied in the form is
 * emptied in the draft too, and an incomplete date becomes null.
 */
export const draftFromFormValues = (
  { billingAddress, ...values }: CardholderFormValues,
  base: CardholderDraft,
): CardholderDraft => ({
  ...base,
  name: values.cardholderName,
  firstName: values.cardholderFirstName,
  lastName: values.cardholderLastName,
  email: values.cardholderEmail,
  phone: values.cardholderPhone,
  dateOfBirth: parseDateOfBirth(values.cardholderDateOfBirth),
  billingAddress: {
    line1: billingAddress.address,
    line2: billingAddress.address2,
    city: billingAddress.locality,
    state: billingAddress.subregion,
    postalCode: billingAddress.postalCode,
    country: billingAddress.countryCode,
  },
})

/** What the cardholder lacks stays as it is in `base`. */
export const draftFromExistingCardholder = (
  cardholder: CardholderSummary,
  base: CardholderDraft,
): CardholderDraft => ({
  name: cardholder.name,
  firstName: cardholder.firstName || base.firstName,
  lastName: cardholder.lastName || base.lastName,
  email: cardholder.email,
  phone: cardholder.phoneNumber ?? '',
  dateOfBirth: cardholder.dateOfBirth ?? base.dateOfBirth,
  billingAddress: cardholder.billingAddress ?? base.billingAddress,
  binSponsor: base.binSponsor,
})
