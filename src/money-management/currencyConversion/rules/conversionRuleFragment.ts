/*
 * Selects the fields of a rule and uses aliases to turn snake_case names into camelCase.
 */
import { gql } from '@wisp/data'

export const conversionRuleFragment = gql`
  fragment ConversionRuleFragment on OpenapiCurrencyConversionRule {
    id
    livemode
    object
    sourceCurrency: source_currency
    destinationCurrency: destination_currency
    status
    target
    targetWindow: target_window
  }
`
