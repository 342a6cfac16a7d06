/*
 * Selects the payment link fields that the list row and its texts read, and gives the snake_case
 * REST names camelCase aliases.
 */
import { priceFragment } from '@/ui/records/price/priceFragment'
import { gql } from '@wisp/data'

/**
 * `PriceFragment` is interpolated at the end because a GraphQL document must define each fragment
 * it spreads; a query that interpolates this fragment gets both. A deleted customer is told apart
 * by `__typename`.
 */
export const paymentLinkFragment = gql`
  fragment PaymentLinkFragment on OpenapiPaymentLink @params(expand: ["customer", "line_items"]) {
    id
    active
    merchantInternalLabel: merchant_internal_label
    currency
    trialPeriodDays: trial_period_days
    automaticTax: automatic_tax {
      enabled
    }
    customer {
      __typename
      ... on OpenapiCustomer {
        id
        cacheContextKey: cache_context_key
        object
      }
      ... on OpenapiDeletedCustomer {
        id
        cacheContextKey: cache_context_key
        object
        deleted
      }
    }
    tillbookComputed: tillbook_computed {
      interval
      intervalCount: interval_count
      hasOneTimePrice: has_one_time_price
      amountTotal: amount_total
    }
    lineItems: line_items {
      count
      data {
        id
        quantity
        price {
          id
          ...PriceFragment
        }
      }
    }
    object
  }
  ${priceFragment}
`
