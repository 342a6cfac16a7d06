import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  DirectCardsCreateSetupQuery,
  DirectCardsCreateSetupQueryVariables,
} from './useDirectCardsCreateSetupQuery.generated'

export const directCardsCreateSetupQuery = gql<
  DirectCardsCreateSetupQuery,
  DirectCardsCreateSetupQueryVariables
>`
  query DirectCardsCreateSetupQuery(
    $input: OpenapiGetV1MoneyManagementDirectCardsCreateSetupInput
    $v1Context: V1ContextInput!
  ) {
    v1MoneyManagementDirectCardsCreateSetup(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/money_management/direct_cards_create_setup") {
      cardholderCreationStatus: cardholder_creation_status
      preferredBalanceCurrency: preferred_balance_currency
      cardCurrency: card_currency
      preferredNetworkForSfaCards: preferred_network_for_sfa_cards
      displayNetwork: display_network
      shippingService: shipping_service
      shippableCountries: shippable_countries
      esignUrl: esign_url
      cashbackConfig: cashback_config {
        isCashbackEnabled: is_cashback_enabled
        cashbackRate: cashback_rate
        isMastercardVariant: is_mastercard_variant
        termsUrl: terms_url
        features
        disclaimerType: disclaimer_type
      }
      eligibleFinancialAccounts: eligible_financial_accounts {
        id
        displayName: display_name
        type
        amount
        network
        programId: program_id
        terms {
          sponsor
          required
          url
        }
      }
    }
  }
`

/** What the server suggests for a new card. */
export default function useDirectCardsCreateSetupQuery(
  options?: V1QueryOptions<typeof directCardsCreateSetupQuery>,
) {
  return useV1Query(directCardsCreateSetupQuery, { fetchPolicy: 'cache-and-network', ...options })
}
