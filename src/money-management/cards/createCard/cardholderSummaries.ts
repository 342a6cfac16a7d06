/*
 * Brings cardholders from the list query and from the search into the one shape the card forms
 * use. Both paths go through `toSummary`, so a person found either way looks the same to a form.
 * Missing responses become empty lists, and the date and address helpers settle what happens to
 * incomplete data.
 */
import { readTermsAcceptance } from '../cardholder/cardholderTerms'
import type { CardholderFragment } from '../record/cardholderFragment.generated'
import type { BillingAddress, CardholderSummary, DateOfBirth } from './cardFormRecords'
import type { CardholdersListQuery } from './useCardholdersListQuery.generated'
import type { CardholdersSearchLazyQuery } from './useCardholdersSearchLazyQuery.generated'

export const mapCardholders = (response: CardholdersListQuery | undefined): CardholderSummary[] =>
  (response?.v1CardoraCardholders?.data ?? []).map(toSummary)

/** Leaves out whatever else the search has found. */
export const mapSearchResultsToCardholders = (
  response: CardholdersSearchLazyQuery | undefined,
): CardholderSummary[] =>
  (response?.search?.items ?? []).flatMap((item) =>
    item.__typename === 'OpenapiCardoraCardholder' ? [toSummary(item)] : [],
  )

/**
 * A missing billing address stays null here; passing it on to `toBillingAddress` would yield an
 * address of empty texts, which looks like one that was given.
 */
const toSummary = ({ id, name, email, type, phoneNumber, billing, individual }: CardholderFragment) => ({
  id,
  name,
  email: email ?? '',
  phoneNumber,
  cardholderType: type,
  firstName: individual?.firstName,
  lastName: individual?.lastName,
  dateOfBirth: toDateOfBirth(individual?.dob),
  billingAddress: billing?.address ? toBillingAddress(billing.address) : null,
  termsAcceptance: readTermsAcceptance(individual),
})

type PartialDate = Record<keyof DateOfBirth, number | null>

/** Null unless the date is complete. */
export function toDateOfBirth(dob: PartialDate | null | undefined): DateOfBirth | null {
  // A zero counts as missing, like null: day 4 and month 7 without a year give null. Whether the
  // day exists in that month is not checked.
  const { day, month, year } = dob ?? {}
  return day && month && year ? { day, month, year } : null
}

type PartialAddress = Record<keyof BillingAddress, string | null>

/**
 * `defaultCountry` replaces a null or missing country, but not an empty text. Without an address
 * the result is blank except for that country.
 */
export const toBillingAddress = (
  address: PartialAddress | null | undefined,
  defaultCountry = '',
): BillingAddress => ({
  line1: address?.line1 ?? '',
  line2: address?.line2 ?? '',
  city: address?.city ?? '',
  state: address?.state ?? '',
  postalCode: address?.postalCode ?? '',
  country: address?.country ?? defaultCountry,
})
