import type { OpenapiCardoraIndividualInput } from '@contracts/v1.generated'
import type { BinSponsor, CardholderFormValues } from '../createCard/cardFormRecords'
import { parseDateOfBirth } from './cardholderDraft'
import { buildTermsAcceptance } from './cardholderTerms'

/** The person in a request. `acceptedSponsor` is the bank whose terms they accept with it, if any. */
export function toIndividualInput(
  values: CardholderFormValues,
  acceptedSponsor: BinSponsor | null,
): OpenapiCardoraIndividualInput {
  const dob = parseDateOfBirth(values.cardholderDateOfBirth)
  return {
    first_name: values.cardholderFirstName,
    last_name: values.cardholderLastName,
    ...(dob && { dob }),
    ...buildTermsAcceptance(acceptedSponsor),
  }
}
