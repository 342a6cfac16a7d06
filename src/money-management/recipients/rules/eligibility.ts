import { getGlobalPayoutsBankAccountCountries } from '../../sendMoney/rules/recipientCountries'
import type { OutboundDestination } from '../OutboundDestination'

/** `card` and `cryptoWallet` only have to be there, whatever a query selects of them. */
type Destination = Pick<OutboundDestination, 'type'> & {
  bankAccount?: { country?: string | null } | null
  card?: object | null
  applePay?: object | null
  cryptoWallet?: object | null
  pix?: object | null
}

type Requirement = {
  description?: string | null
  awaiting_action_from?: string | null
  deadline?: { status?: string | null } | null
}

type Country = string | null | undefined

/** Whether the recipient is a business on the network, which can be paid in any country. */
export const isProfileRecipient = (destinations: readonly Destination[]): boolean =>
  destinations.some(({ type }) => type === 'network_business_profile_wallet')

export function isValidOutboundDestination(destination: Destination, country: string): boolean {
  const bankCountry = destination.bankAccount?.country
  if (bankCountry && getGlobalPayoutsBankAccountCountries(country).includes(bankCountry)) return true
  switch (destination.type) {
    case 'card':
      return Boolean(destination.card)
    case 'apple_pay':
      return Boolean(destination.applePay)
    case 'crypto_wallet':
      return Boolean(destination.cryptoWallet)
    case 'pix':
      return Boolean(destination.pix)
    default:
      return destination.type === 'link'
  }
}

export const hasValidOutboundDestinations = (
  destinations: readonly Destination[],
  country: Country,
): boolean =>
  isProfileRecipient(destinations) ||
  (Boolean(country) &&
    destinations.some((destination) => isValidOutboundDestination(destination, country as string)))

/** Describes what the recipient still has to provide by now. */
export const getV2OutstandingRequirements = (requirements: readonly Requirement[]): string[] =>
  requirements
    .filter(
      ({ deadline, awaiting_action_from }) =>
        (deadline?.status === 'currently_due' || deadline?.status === 'deadline_past_due') &&
        awaiting_action_from === 'user',
    )
    .map(({ description }) => description ?? '')

export const isKycRequired = (
  destinations: readonly Destination[],
  outstanding: readonly string[],
  country: Country,
): boolean => !hasValidOutboundDestinations(destinations, country) || outstanding.length > 0

/** What the queries for a recipient's requirements return. */
export type KycRequirements = {
  v2ListPayoutMethods?: { data?: readonly Destination[] | null } | null
  v2RoutingRetrieveAccount?: {
    legal_entity_data?: { country?: string | null } | null
    requirements?: readonly Requirement[] | null
  } | null
}

/** Whether the recipient's details must be collected before they can be paid. Without data they must. */
export function checkIsRecipientKycRequired(data: KycRequirements | null | undefined): boolean {
  const account = data?.v2RoutingRetrieveAccount
  return isKycRequired(
    data?.v2ListPayoutMethods?.data ?? [],
    getV2OutstandingRequirements(account?.requirements ?? []),
    account?.legal_entity_data?.country,
  )
}
