import { gql } from '@wisp/data'

/**
 * Every operation that reads or changes a card's limits or categories selects them through this fragment. The cache
 * replaces a list as a whole: after a selection with fewer fields, the other screens would miss theirs and reload.
 */
export const cardAuthorizationControlsFragment = gql`
  fragment CardAuthorizationControlsFragment on OpenapiCardoraCardAuthorizationControls {
    allowedCategories: allowed_categories
    blockedCategories: blocked_categories
    spendingLimits: spending_limits {
      amount
      interval
      categories
    }
    spendingLimitsCurrency: spending_limits_currency
  }
`

/** The same for a cardholder, whose limits apply to all their cards together. */
export const cardholderAuthorizationControlsFragment = gql`
  fragment CardholderAuthorizationControlsFragment on OpenapiCardoraCardholderAuthorizationControls {
    allowedCategories: allowed_categories
    blockedCategories: blocked_categories
    spendingLimits: spending_limits {
      amount
      interval
      categories
    }
    spendingLimitsCurrency: spending_limits_currency
  }
`

const spendUtilizationFragment = gql`
  fragment CardSpendUtilizationFragment on OpenapiCardoraCardSpendUtilization {
    currency
    lastDay: last_day {
      total
    }
    lastWeek: last_week {
      total
    }
    lastMonth: last_month {
      total
    }
    lastYear: last_year {
      total
    }
    allTime: all_time {
      total
    }
  }
`

/** A card in a list. */
export const cardListFragment = gql`
  fragment CardListFragment on OpenapiCardoraCard @params(expand: ["spend_utilization"]) {
    id
    brand
    created
    type
    last4
    expMonth: exp_month
    expYear: exp_year
    status
    nickname
    program
    cardholder {
      id
      name
    }
    authorizationControls: authorization_controls {
      ...CardAuthorizationControlsFragment
    }
    spendUtilization: spend_utilization {
      ...CardSpendUtilizationFragment
    }
  }
  ${cardAuthorizationControlsFragment}
  ${spendUtilizationFragment}
`

/** A card on its own page. */
export const cardDetailsFragment = gql`
  fragment CardDetailsFragment on OpenapiCardoraCard @params(expand: ["spend_utilization"]) {
    id
    livemode
    brand
    currency
    created
    type
    last4
    status
    metadata
    nickname
    program
    firstActivatedAt: first_activated_at
    redaction {
      status
    }
    replacedBy: replaced_by {
      id
    }
    shipping {
      status
    }
    cardholder {
      id
      name
      email
      phoneNumber: phone_number
      billing {
        address {
          line1
          line2
          city
          state
          postalCode: postal_code
          country
        }
      }
      requirements {
        disabledReason: disabled_reason
      }
    }
    authorizationControls: authorization_controls {
      ...CardAuthorizationControlsFragment
    }
    spendUtilization: spend_utilization {
      ...CardSpendUtilizationFragment
    }
    wallets {
      primaryAccountIdentifier: primary_account_identifier
      applePay: apple_pay {
        eligible
      }
      googlePay: google_pay {
        eligible
      }
    }
  }
  ${cardAuthorizationControlsFragment}
  ${spendUtilizationFragment}
`
