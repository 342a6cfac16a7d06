import { paymentLinkFragment } from '@/ui/records/paymentLink/paymentLinkFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { PaymentLinkQuery, PaymentLinkQueryVariables } from './usePaymentLinkQuery.generated'

export const paymentLinkQuery = gql<PaymentLinkQuery, PaymentLinkQueryVariables>`
  query PaymentLinkQuery($input: OpenapiGetV1PaymentLinksPaymentLinkInput!, $v1Context: V1ContextInput!) {
    v1PaymentLinksPaymentLink(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/payment_links/:payment_link") {
      id
      ...PaymentLinkFragment
      url
      created
      livemode
      hasArchivedDependencies: has_archived_dependencies
      allowPromotionCodes: allow_promotion_codes
      billingAddressCollection: billing_address_collection
      computedPaymentMethods: computed_payment_methods
      disabledThirdPartyWallets: disabled_third_party_wallets
      phoneNumberCollection: phone_number_collection {
        enabled
      }
      shippingAddressCollection: shipping_address_collection {
        allowedCountries: allowed_countries
      }
      taxIdCollection: tax_id_collection {
        enabled
      }
      paymentMethodCollection: payment_method_collection
      submitType: submit_type
      paymentIntentData: payment_intent_data {
        setupFutureUsage: setup_future_usage
      }
      customerCreation: customer_creation
      afterCompletion: after_completion {
        type
        redirect {
          url
        }
        hostedConfirmation: hosted_confirmation {
          customMessage: custom_message
        }
      }
    }
  }
  ${paymentLinkFragment}
`

export type PaymentLink = NonNullable<PaymentLinkQuery['v1PaymentLinksPaymentLink']>

export default function usePaymentLinkQuery(options: V1QueryOptions<typeof paymentLinkQuery>) {
  return useV1Query(paymentLinkQuery, options)
}
