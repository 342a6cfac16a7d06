import { invoiceRowFragment } from '@/ui/records/invoice/invoiceRowFragment'
import { paymentRecordFragment } from '@/ui/records/payment/queries/paymentRecordFragment'
import { paymentLinkFragment } from '@/ui/records/paymentLink/paymentLinkFragment'
import { priceFragment } from '@/ui/records/price/priceFragment'
import { subscriptionRowFragment } from '@/ui/records/subscription/subscriptionRowFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { TillbookSearchQuery, TillbookSearchQueryVariables } from './useTillbookSearchQuery.generated'
import { withSearchInput } from './withSearchInput'

// A field name has one type across the whole union, hence aliases such as `paymentAmount`. Every selected field is
// named in the request's URL, so select only what a row shows: servers refuse URLs over 8 KB.
export const tillbookSearchQuery = gql<TillbookSearchQuery, TillbookSearchQueryVariables>`
  query TillbookSearchQuery($input: OpenapiGetV1TillbookSearchInput, $v1Context: V1ContextInput!) {
    v1TillbookSearch(input: $input, v1Context: $v1Context)
      @params(
        expand: [
          "data.bank_account"
          "data.currency_options"
          "data.customer"
          "data.latest_charge"
          "data.payment_intent"
        ]
      )
      @rest(method: "GET", runtimePath: "/v1/tillbook_search") {
      count
      facets
      data {
        __typename
        ... on OpenapiPaymentIntent {
          id
          object
          paymentAmount: amount
          currency
          displayStatus: display_status
          latestCharge: latest_charge {
            id
            outcome {
              type
            }
          }
          customer {
            ...SearchPayerFragment
          }
          description
          created
        }
        ... on OpenapiCharge {
          id
          object
          paymentAmount: amount
          currency
          displayStatus: display_status
          outcome {
            type
          }
          customer {
            ...SearchPayerFragment
          }
          description
          created
        }
        ... on OpenapiPaymentRecord {
          id
          object
          ...PaymentRecordFragment
        }
        ... on OpenapiCustomer {
          id
          object
          name
          email
          description
          created
        }
        ... on OpenapiCustomerResourceGuestCustomer {
          id
          object
          contact {
            name
            email
          }
          created
        }
        ... on OpenapiInvoice {
          id
          object
          ...InvoiceRowFragment
          customer {
            ...SearchPayerFragment
          }
        }
        ... on OpenapiSubscription {
          id
          object
          ...SubscriptionRowFragment
          customer {
            ...SearchPayerFragment
          }
        }
        ... on OpenapiPaymentLink {
          id
          ...PaymentLinkFragment
        }
        ... on OpenapiPayout {
          id
          object
          payoutAmount: amount
          currency
          arrivalDate: arrival_date
          payoutStatus: status
          method
          automatic
          bankAccount: bank_account {
            id
            bankName: bank_name
            last4
          }
        }
        ... on OpenapiProduct {
          id
          object
          name
        }
        ... on OpenapiPrice {
          id
          nickname
          ...PriceFragment
        }
        ... on OpenapiCoupon {
          id
          object
          percentOff: percent_off
          amountOff: amount_off
          couponCurrency: currency
          currencyOptions: currency_options
          duration
          durationInMonths: duration_in_months
          timesRedeemed: times_redeemed
          created
        }
        ... on OpenapiInvoiceItem {
          id
          object
          itemAmount: amount
          currency
          description
        }
        ... on OpenapiPlatformConnectionZorvakType {
          id
          object
          nickname
          createdIfKnown: created
        }
        ... on OpenapiCardoraCardholder {
          id
          object
          cardholderName: name
        }
        ... on OpenapiOtherSearchHit {
          id
          object
          name
          displayName: display_name
          nickname
          description
          number
          numberOrPlaceholder: number_or_placeholder
          createdIfKnown: created
        }
      }
    }
  }
  fragment SearchPayerFragment on OpenapiCustomer_or_OpenapiDeletedCustomer {
    __typename
    ... on OpenapiCustomer {
      id
      email
      name
    }
    ... on OpenapiDeletedCustomer {
      id
    }
  }
  ${invoiceRowFragment}
  ${paymentLinkFragment}
  ${paymentRecordFragment}
  ${priceFragment}
  ${subscriptionRowFragment}
`

export default function useTillbookSearchQuery(options?: V1QueryOptions<typeof tillbookSearchQuery>) {
  return useV1Query(tillbookSearchQuery, {
    // A search that was made before must also find what has been created since.
    fetchPolicy: 'cache-and-network',
    ...options,
    variables: withSearchInput(options?.variables),
  })
}
