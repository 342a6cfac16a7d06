/**
 * Reads display values out of a recipient's legal entity: name, address, date of birth and phone
 * number. One check of the business type decides where they come from, the entity itself for a
 * company and its representative for a person. Fields may be missing, null or empty, and each
 * reader settles on its own result for that, so callers must not expect the same empty value from
 * all of them.
 */
type Text = string | null | undefined

type Address = {
  line1?: Text
  line2?: Text
  city?: Text
  state?: Text
  postal_code?: Text
}
type CompanyName = { registered_name?: Text } | null
type PersonName = { given_name?: Text; surname?: Text } | null

/** The fields of a recipient's legal entity that are read here. A query may select fewer. */
export type LegalEntity = {
  business_type?: Text
  name?: Text
  phone?: Text
  address?: Address | null
  script_names?: { kana?: CompanyName; kanji?: CompanyName } | null
  representative?: {
    given_name?: Text
    surname?: Text
    phone?: Text
    address?: Address | null
    dob?: { day: number | null; month: number | null; year: number | null } | null
    script_names?: { kana?: PersonName; kanji?: PersonName } | null
  } | null
}

/**
 * Anything but 'company', including a missing type or entity, is treated as a person.
 */
const isCompany = (entity: LegalEntity | null | undefined) => entity?.business_type === 'company'

/** Null for a company without a name, empty for a person without one. */
export function getRecipientLegalEntityName(entity: LegalEntity | null | undefined): string | null {
  if (isCompany(entity)) {
    const scripts = entity?.script_names
    // The plain name wins, then kanji, then kana; empty strings are passed over as well.
    return entity?.name || scripts?.kanji?.registered_name || scripts?.kana?.registered_name || null
  }
  const person = entity?.representative
  const scripts = person?.script_names
  // Given name and surname fall back separately, so the two may come from different scripts.
  const givenName = person?.given_name || scripts?.kanji?.given_name || scripts?.kana?.given_name
  const surname = person?.surname || scripts?.kanji?.surname || scripts?.kana?.surname
  // With only the given name 'Ada' this gives 'Ada', without a stray space.
  return [givenName, surname].filter(Boolean).join(' ').trim()
}

/** On one line; null without a street. */
export function getAddressDetails(address: Address | null | undefined): string | null {
  if (!address?.line1) return null
  const { line1, line2, city, state, postal_code } = address
  // Empty parts leave no comma: 'A' and 'B' as street and city with code '9' give 'A, B 9'. The
  // trim removes the space left when there is no code.
  return `${[line1, line2, city, state].filter(Boolean).join(', ')} ${postal_code ?? ''}`.trim()
}

export const getRecipientAddress = (entity: LegalEntity | null | undefined): string | null =>
  getAddressDetails(isCompany(entity) ? entity?.address : entity?.representative?.address)

/** Written out in the phone's language. Undefined for a company. */
export function getRecipientDOB(entity: LegalEntity): string | undefined {
  // The empty object lets the destructuring work for a company, a missing representative or a null
  // date.
  const { day, month, year } = (!isCompany(entity) && entity.representative?.dob) || {}
  // A partial date counts as none.
  if (!day || !month || !year) return undefined
  // `Date` counts months from 0, so 5 March 1990 is passed as 1990, 2, 5. It is built and
  // formatted in local time, which keeps the day from shifting.
  return new Date(year, month - 1, day).toLocaleDateString(undefined, {
    month: 'long',
    day: 'numeric',
    year: 'numeric',
  })
}

/**
 * Null becomes undefined, but an empty string is returned as it is.
 */
export const getRecipientPhoneNumber = (entity: LegalEntity): string | undefined =>
  (isCompany(entity) ? entity.phone : entity.representative?.phone) ?? undefined
