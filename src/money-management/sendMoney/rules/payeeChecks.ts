import { UK_COUNTRY_CODE } from './moneyMovementConstants'
import { isRecipientCountryInEUPrivatePreview } from './recipientCountries'

type Payee = {
  country: string | null | undefined
  eligibility: string | null | undefined
  successfulRecipientVerification?: boolean
}

/** The check that a bank account in the United Kingdom belongs to the recipient. */
export const isConfirmationOfPayeeRequired = ({
  country,
  eligibility,
  successfulRecipientVerification,
}: Payee): boolean =>
  country === UK_COUNTRY_CODE && !successfulRecipientVerification && eligibility === 'requires_action'

/** Its counterpart in the European Union. */
export const shouldRunVerificationOfPayee = (
  enabled: boolean,
  recipientCountry?: string,
  skip = false,
): boolean =>
  !skip &&
  enabled &&
  Boolean(recipientCountry) &&
  isRecipientCountryInEUPrivatePreview(recipientCountry ?? '')
