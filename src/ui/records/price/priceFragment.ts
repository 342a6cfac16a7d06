import { gql } from '@wisp/data'

/** `currencyOptions` is passed through as the server sends it, so its keys keep their REST names. */
export const priceFragment = gql`
  fragment PriceFragment on OpenapiPrice @params(expand: ["currency_options", "tiers", "product"]) {
    id
    active
    billingScheme: billing_scheme
    currency
    currencyOptions: currency_options
    taxBehavior: tax_behavior
    unitAmount: unit_amount
    transformQuantity: transform_quantity {
      divideBy: divide_by
    }
    customUnitAmount: custom_unit_amount {
      maximum
      minimum
      preset
    }
    recurring {
      usageType: usage_type
      interval
      intervalCount: interval_count
      trialPeriodDays: trial_period_days
    }
    tiers {
      unitAmount: unit_amount
      flatAmount: flat_amount
      upTo: up_to
    }
    tiersMode: tiers_mode
    product {
      __typename
      ... on OpenapiProduct {
        id
        name
        description
        unitLabel: unit_label
        tillbookImages: tillbook_images
      }
      ... on OpenapiDeletedProduct {
        id
        name
        description
        unitLabel: unit_label
        deleted
      }
    }
    object
  }
`
