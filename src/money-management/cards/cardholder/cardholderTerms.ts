import { message, type MessageDescriptor } from '@wisp/intl'
import type { OpenapiCardoraIndividualInput } from '@contracts/v1.generated'
import { lookUp } from '@/utils/lookUp'
import type { BinSponsor, TermsAcceptanceFlags } from '../createCard/cardFormRecords'
import type { CardholderTermsFragment } from '../record/cardholderFragment.generated'
import { CARD_CARDORA_CAPABILITIES_BY_USECASE as capabilities } from '../record/cardPrograms'

/** Whether a form asks for the terms, and for whose. */
export type TermsDisclosure = { binSponsor: BinSponsor | null; shouldDisplay: boolean }

export const hiddenTerms: TermsDisclosure = { binSponsor: null, shouldDisplay: false }

type SponsorTerms = {
  message: MessageDescriptor
  termsHref: string
  flag: keyof TermsAcceptanceFlags
  /** Where a request holds the acceptance. */
  place: (acceptance: { date: number; ip: string }) => OpenapiCardoraIndividualInput
}

const website = 'https://zorvak.com'
export const ESIGN_POLICY_HREF = `${website}/legal/e-sign-disclosure`

const sponsors: Readonly<Record<BinSponsor, SponsorTerms>> = {
  tolvin: {
    message: message({
      id: 'money_management_web.createCard.tolvinTermsLabel',
      defaultMessage:
        'The cardholder has agreed to the <AuthorizedUserTermsLink>Tolvin Bank Authorized User Terms</AuthorizedUserTermsLink> and <ESignPolicyLink>E-sign policy</ESignPolicyLink>.',
    }),
    termsHref: `${website}/legal/cardora/tolvin-authorized-user-terms`,
    flag: 'hasAcceptedTolvinTerms',
    place: (acceptance) => ({ card_cardora: { user_terms_acceptance: acceptance } }),
  },
  hvt: {
    message: message({
      id: 'money_management_web.createCard.holvaTarneTermsLabel',
      defaultMessage:
        'The cardholder has agreed to the <AuthorizedUserTermsLink>Holva Tarne Bank Authorized User Terms</AuthorizedUserTermsLink> and <ESignPolicyLink>E-sign policy</ESignPolicyLink>.',
    }),
    termsHref: `${website}/legal/cardora/hvt-authorized-user-terms`,
    flag: 'hasAcceptedHolvaTarneTerms',
    place: (acceptance) => ({ user_terms_acceptance: { holva_tarne: acceptance } }),
  },
  fesk: {
    message: message({
      id: 'money_management_web.createCard.feskTermsLabel',
      defaultMessage:
        'The cardholder has agreed to the <AuthorizedUserTermsLink>Fesk Bank Authorized User Terms</AuthorizedUserTermsLink> and <ESignPolicyLink>E-sign policy</ESignPolicyLink>.',
    }),
    termsHref: `${website}/legal/cardora/fesk-authorized-user-terms`,
    flag: 'hasAcceptedFeskTerms',
    place: (acceptance) => ({ user_terms_acceptance: { fesk: acceptance } }),
  },
}

export const toBinSponsor = (value: string | null | undefined): BinSponsor | null =>
  value && lookUp(sponsors, value) ? (value as BinSponsor) : null

/** The label and link of a sponsor's checkbox. The label's second link leads to `ESIGN_POLICY_HREF`. */
export function getTermsConfig(binSponsor: string | null | undefined) {
  const sponsor = toBinSponsor(binSponsor)
  if (!sponsor) return null
  const { message: label, termsHref } = sponsors[sponsor]
  return { message: label, termsHref }
}

/**
 * When the sponsor is known from the card program. Unlike `getCapabilityTermsConfig`, it asks for Tolvin's terms only
 * in the US.
 */
export function getProgramTermsDisclosure(
  binSponsor: string | null | undefined,
  merchantCountry: string | null | undefined,
): TermsDisclosure {
  const sponsor = toBinSponsor(binSponsor)
  const isAsked = sponsor !== null && (sponsor !== 'tolvin' || merchantCountry === 'US')
  return isAsked ? { binSponsor: sponsor, shouldDisplay: true } : hiddenTerms
}

const sponsorOfCapability: Readonly<Record<string, BinSponsor | null>> = {
  [capabilities.CARD_CARDORA_DIRECT_FA_US]: 'tolvin',
  [capabilities.CARD_CARDORA_DIRECT_FA_US_MASTERCARD]: 'hvt',
  [capabilities.CARD_CARDORA_DIRECT_FA_STABLECOIN]: 'fesk',
  [capabilities.CARD_CARDORA_DIRECT_FA_NON_US]: null,
}

export type CapabilityTermsConfig = { termsDisclosure: TermsDisclosure } & (
  { status: 'ready'; binSponsor: BinSponsor | null } | { status: 'error'; binSponsor: null; error: Error }
)

/** When the sponsor is known from the program's capability, whatever the country. */
export function getCapabilityTermsConfig(capability: string | null | undefined): CapabilityTermsConfig {
  const binSponsor = lookUp(sponsorOfCapability, capability ?? '')
  if (binSponsor === undefined) {
    const error = new Error(`Unsupported card issuing capability for cardholder terms: ${capability}`)
    return { status: 'error', binSponsor: null, termsDisclosure: hiddenTerms, error }
  }
  const termsDisclosure = binSponsor ? { binSponsor, shouldDisplay: true } : hiddenTerms
  return { status: 'ready', binSponsor, termsDisclosure }
}

export const noTermsAccepted: TermsAcceptanceFlags = {
  hasAcceptedTolvinTerms: false,
  hasAcceptedHolvaTarneTerms: false,
  hasAcceptedFeskTerms: false,
}

/** An acceptance counts once it has a date. */
export const readTermsAcceptance = (
  individual: CardholderTermsFragment | null | undefined,
): TermsAcceptanceFlags => ({
  hasAcceptedTolvinTerms: Boolean(individual?.cardCardora?.userTermsAcceptance?.date),
  hasAcceptedHolvaTarneTerms: Boolean(individual?.userTermsAcceptance?.holvaTarne?.date),
  hasAcceptedFeskTerms: Boolean(individual?.userTermsAcceptance?.fesk?.date),
})

/** True without a sponsor: there is nothing left to accept. */
export const hasAcceptedTerms = (accepted: TermsAcceptanceFlags, binSponsor: BinSponsor | null): boolean =>
  !binSponsor || accepted[sponsors[binSponsor].flag]

/** The flags after the sponsor's terms have been accepted, or left open. An earlier acceptance stays. */
export const addTermsAcceptance = (
  accepted: TermsAcceptanceFlags,
  binSponsor: BinSponsor | null,
  acceptedTerms: boolean,
): TermsAcceptanceFlags =>
  binSponsor && acceptedTerms ? { ...accepted, [sponsors[binSponsor].flag]: true } : accepted

/** The part of a request's `individual` that records the acceptance, as of now. Empty without a sponsor. */
export function buildTermsAcceptance(binSponsor: BinSponsor | null): OpenapiCardoraIndividualInput {
  if (!binSponsor) return {}
  return sponsors[binSponsor].place({ date: Math.floor(Date.now() / 1000), ip: '0.0.0.0' })
}
