/*
 * Turns the values of the card form, with the currency, program and shipping details given by the
 * caller, into the body of a card creation request. Optional parts are spread in only when they
 * hold something, so a missing value leaves no key behind. Spending controls and the shipping
 * address are each built by a helper, and the address is converted only for a card that is
 * shipped.
 */
import type {
  OpenapiCardoraAddressInput,
  OpenapiCardoraSpendingControlsInput,
  OpenapiPostV1CardoraCardsInput,
} from '@contracts/v1.generated'
import type { AddressFormValues, CardFormValues } from './cardFormRecords'
import { getCityForCountry, getPostalCodeForCountry, type ShippingService } from './cardRules'

type CardCreation = {
  formValues: CardFormValues
  cardCurrency: string
  /** The id of the card program. */
  program: string
  shippingRecipientName: string
  shippingService: ShippingService
}

/** The request for a new card. It has no empty fields. */
export function convertFormToCardCreateInput({
  formValues,
  cardCurrency,
  program,
  shippingRecipientName,
  shippingService,
}: CardCreation): OpenapiPostV1CardoraCardsInput {
  const { cardholderId, financialAccountId, shipCard, shipmentPhoneNumber } = formValues
  // Trimmed before the check below, so a nickname of nothing but spaces counts as none and is left
  // out.
  const nickname = formValues.nickname.trim()
  const controls = toSpendingControls(formValues)
  return {
    cardholder: cardholderId,
    type: shipCard ? 'physical' : 'virtual',
    currency: cardCurrency,
    status: formValues.shouldActivateCard ? 'active' : 'inactive',
    ...(financialAccountId && { financial_account_v2: financialAccountId }),
    ...(program && { program }),
    ...(nickname && { nickname }),
    ...(controls && { spending_controls: controls }),
    ...(shipCard && {
      shipping: {
        name: shippingRecipientName,
        address: toAddressInput(formValues.shippingAddress),
        service: shippingService,
        ...(shipmentPhoneNumber && { phone_number: shipmentPhoneNumber }),
        address_validation: { mode: 'disabled' },
      },
    }),
  }
}

function toSpendingControls({
  spendingLimitAmount: amount,
  spendingLimitInterval: interval,
  categoryRestrictionRule: rule,
  categoryRestriction: category,
}: CardFormValues): OpenapiCardoraSpendingControlsInput | undefined {
  // A limit needs both its amount and its interval; half a pair is dropped. The test is against
  // null, so an amount of 0 is kept as a limit of 0.
  const hasLimit = amount !== null && interval !== null
  const hasRule = rule !== null && category !== null
  // With undefined instead of an empty object, the caller's spread adds no spending_controls key.
  if (!hasLimit && !hasRule) return undefined
  return {
    ...(hasLimit && { spending_limits: [{ amount, interval }] }),
    ...(hasRule && { [rule === 'allow' ? 'allowed_categories' : 'blocked_categories']: [category] }),
  }
}

/** Fills in the city and postal code of countries that have none. */
export const toAddressInput = ({
  address,
  address2,
  locality,
  subregion,
  postalCode,
  countryCode,
}: AddressFormValues): OpenapiCardoraAddressInput => ({
  line1: address,
  ...(address2 && { line2: address2 }),
  city: locality || (getCityForCountry(countryCode) ?? ''),
  ...(subregion && { state: subregion }),
  postal_code: postalCode || (getPostalCodeForCountry(countryCode) ?? ''),
  country: countryCode,
})
