/*
 * Proposes a cardholder draft to a form and checks the draft that the form hands back; the request
 * it makes is a look-up of persons. The capability decides the terms and the sponsor, the query
 * finds the representative, and toDraft turns that person into the draft. The children function
 * gets the status, the draft and onSubmit on each render. The children get the same validation
 * options that onSubmit uses, so a form that checks with them agrees with the final check.
 */
import { useIntl } from '@wisp/intl'
import type { ReactNode } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { isFirstLoad } from '../../core/isFirstLoad'
import type { BinSponsor, CardholderDraft } from '../createCard/cardFormRecords'
import { toBillingAddress, toDateOfBirth } from '../createCard/cardholderSummaries'
import { reducedShippableCountriesForMerchant } from '../createCard/cardRules'
import { formValuesFromDraft } from './cardholderDraft'
import { getCapabilityTermsConfig, type TermsDisclosure } from './cardholderTerms'
import { type CardholderValidationOptions, validateCardholder } from './cardholderValidation'
import { type DateFieldOrder, getDateFieldOrder } from './CreateCardholderHeadless'
import useRepresentativePersonQuery from './useRepresentativePersonQuery'
import type { RepresentativePersonQuery } from './useRepresentativePersonQuery.generated'

const component = 'CreateCardholderDraftHeadless'
/**
 * With requirePhone, onSubmit gives null for a draft that is otherwise complete but has an empty
 * phone.
 */
const validationOptions = { requirePhone: true, canUseSCPExemption: false }

type Props = {
  /** Without it the draft starts blank. */
  token?: MaybeToken
  merchantId: string
  /** In upper case. */
  merchantCountry: string
  /** Of the card program that the cardholder is for. */
  cardCardoraCapability: string | null | undefined
  children: (result: CardholderDraftResult) => ReactNode
}

/**
 * Checking the status narrows the other two fields: there is a draft only when ready, and an error
 * only on error. The fields below come with each status, so a form can show the terms while the
 * look-up still runs.
 */
export type CardholderDraftResult = (
  | { status: 'ready'; pendingCardholderDraft: CardholderDraft; submitError: null }
  | { status: 'loading'; pendingCardholderDraft: null; submitError: null }
  | { status: 'error'; pendingCardholderDraft: null; submitError: Error }
) & {
  termsDisclosure: TermsDisclosure
  dateFieldOrder: DateFieldOrder
  billingAddressCountryAllowlist: string[]
  validationOptions: CardholderValidationOptions
  /** Returns the draft if it is complete, or null. Without an argument it takes the proposed one. */
  onSubmit: (draft?: CardholderDraft) => CardholderDraft | null
}

/** Describes a cardholder who is created later. It proposes the person who represents the business. */
export function CreateCardholderDraftHeadless({
  token,
  merchantId,
  merchantCountry,
  cardCardoraCapability,
  children,
}: Props) {
  const intl = useIntl()
  const terms = getCapabilityTermsConfig(cardCardoraCapability)
  // Without usable terms no draft can be submitted, so the look-up would serve nothing.
  const isSkipped = !token || terms.status === 'error'
  const query = useRepresentativePersonQuery({
    token,
    component: isSkipped ? `${component}-skip` : component,
    skip: isSkipped,
    variables: { input: { account: merchantId, relationship: { representative: true } } },
  })
  const { binSponsor, termsDisclosure } = terms
  // A person can come without a relationship, hence the optional access. The first match wins.
  const representative = query.data?.v1AccountsAccountPersons?.data.find(
    ({ relationship }) => relationship?.representative,
  )
  // While the look-up is skipped, data that the query may still hold stays out of the draft.
  const proposed = isSkipped || !representative ? undefined : representative
  // Built anew on each render, so it is blank during the look-up and filled once a person is
  // found. A failed look-up leaves it blank.
  const draft = toDraft(proposed, merchantCountry, binSponsor)
  const billingAddressCountryAllowlist = reducedShippableCountriesForMerchant(merchantCountry)

  const onSubmit = (given: CardholderDraft = draft) => {
    if (terms.status === 'error') return null
    // The sponsor of the program replaces the one in the given draft: null becomes "tolvin" under
    // a tolvin capability.
    const candidate = { ...given, binSponsor }
    const { isValid } = validateCardholder(intl, formValuesFromDraft(candidate), validationOptions)
    return isValid ? candidate : null
  }

  // The order matters: both errors come before the loading check, so they show without waiting for
  // the request. A failed look-up has no branch of its own and ends as ready, so the cardholder
  // can still be typed in by hand.
  function getStatus() {
    const fail = (submitError: Error) =>
      ({ status: 'error', pendingCardholderDraft: null, submitError }) as const
    if (terms.status === 'error') return fail(terms.error)
    if (billingAddressCountryAllowlist.length === 0)
      return fail(new Error('No shippable countries available for cardholder'))
    if (!isSkipped && isFirstLoad(query))
      return { status: 'loading', pendingCardholderDraft: null, submitError: null } as const
    return { status: 'ready', pendingCardholderDraft: draft, submitError: null } as const
  }

  return children({
    ...getStatus(),
    termsDisclosure,
    dateFieldOrder: getDateFieldOrder(merchantCountry),
    billingAddressCountryAllowlist,
    validationOptions,
    onSubmit,
  })
}

type Person = NonNullable<RepresentativePersonQuery['v1AccountsAccountPersons']>['data'][number]

/** A blank draft without a person. */
function toDraft(
  person: Person | undefined,
  merchantCountry: string,
  binSponsor: BinSponsor | null,
): CardholderDraft {
  const { firstName, lastName, fullName } = person ?? {}
  // An empty full name falls back to its parts, and the filter drops empty ones, so "" and
  // "Miller" give "Miller" without a leading space. Missing texts become empty strings, which the
  // form can show as they are.
  return {
    name: fullName || [firstName, lastName].filter(Boolean).join(' '),
    firstName: firstName ?? '',
    lastName: lastName ?? '',
    email: person?.email ?? '',
    phone: person?.phone ?? '',
    dateOfBirth: toDateOfBirth(person?.dob),
    billingAddress: toBillingAddress(person?.address, merchantCountry),
    binSponsor,
  }
}
