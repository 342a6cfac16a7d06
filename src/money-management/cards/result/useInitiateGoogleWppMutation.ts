import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  InitiateGoogleWppMutation,
  InitiateGoogleWppMutationVariables,
} from './useInitiateGoogleWppMutation.generated'

export const initiateGoogleWppMutation = gql<InitiateGoogleWppMutation, InitiateGoogleWppMutationVariables>`
  mutation InitiateGoogleWppMutation(
    $input: OpenapiPostV1CardoraCardsCardInitiateGooglePayWebProvisioningInput
    $v1Context: V1ContextInput!
  ) @private {
    v1CardoraCardsCardInitiateGooglePayWebProvisioning(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/cardora/cards/:card/initiate_google_pay_web_provisioning") {
      card {
        last4
        issuer
        expMonth: exp_month
        expYear: exp_year
        displayName: display_name
      }
      cardholder {
        name
        billingAddress: billing_address {
          line1
          line2
          city
          state
          postalCode: postal_code
          country
        }
        phoneNumber: phone_number
      }
      googleOpaquePaymentCard: google_opaque_payment_card
      networkOpaquePaymentCard: network_opaque_payment_card
    }
  }
`

/** Begins adding a card to Google Wallet on the web. */
export default function useInitiateGoogleWppMutation(
  options?: V1MutationOptions<typeof initiateGoogleWppMutation>,
) {
  return useV1Mutation(initiateGoogleWppMutation, options)
}
