import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type { SearchFlowsQuery, SearchFlowsQueryVariables } from './useSearchFlowsQuery.generated'

export const searchFlowsQuery = graphql<SearchFlowsQuery, SearchFlowsQueryVariables>`
  query SearchFlowsQuery(
    $flow: String
    $card: String
    $statuses: [V2FlowSearchOpenEnumFlowSearchFlowStatus!]
    $types: [V2FlowSearchFlowSearchFlowType!]
    $created: V2FlowSearchCreatedTimestampFiltersInput
    $amount: V2FlowSearchAmountFiltersInput
    $typeFields: V2FlowSearchStringValuesInput
    $cardSpendTypes: V2FlowSearchStringValuesInput
    $networkId: String
    $page: String
    $cryptoEnabled: Boolean! = false
    $bacsInboundTransfersEnabled: Boolean! = false
    $v2Context: ZorvakContextInput!
    $limit: Int
    $excludeFinancialAccountIds: [String!]
  ) {
    v2SearchFlows(
      flow: $flow
      card: $card
      statuses: $statuses
      types: $types
      created: $created
      amount: $amount
      type_fields: $typeFields
      card_spend_types: $cardSpendTypes
      network_id: $networkId
      page: $page
      context: $v2Context
      limit: $limit
      exclude_financial_account_ids: $excludeFinancialAccountIds
    ) {
      data {
        id
        type
        outbound_payment {
          id
          created
          status
          amount {
            ...FlowAmount
          }
          from {
            financial_account {
              ...FlowAccountSummary
            }
            debited {
              ...FlowAmount
            }
          }
          to {
            payout_method
            recipient
            recipient_details {
              id
              email
              name
              related_network_object {
                network_business_profile
              }
            }
            credited {
              ...FlowAmount
            }
          }
          fee_details {
            ...FlowFeeDetails
          }
        }
        outbound_transfer {
          id
          created
          status
          amount {
            ...FlowAmount
          }
          from {
            financial_account {
              ...FlowAccountSummary
            }
            debited {
              ...FlowAmount
            }
          }
          to {
            payout_method
            payment_method_details {
              id
              bank_account {
                bank_name
                last4
              }
              crypto_wallet @include(if: $cryptoEnabled) {
                address
                network
              }
            }
            credited {
              ...FlowAmount
            }
          }
        }
        inbound_transfer {
          id
          created
          amount {
            ...FlowAmount
          }
          from {
            payment_method {
              payment_method_details {
                id
                bank_account {
                  bank_name
                  last4
                  routing_number @include(if: $bacsInboundTransfersEnabled)
                }
              }
              bacs_debit @include(if: $bacsInboundTransfersEnabled) {
                id
                bank_account {
                  bank_name
                  last4
                  routing_number
                }
              }
            }
          }
          to {
            financial_account {
              ...FlowAccountSummary
            }
          }
          transfer_history {
            id
            created
            type
          }
        }
        received_credit {
          id
          created
          amount {
            ...FlowAmount
          }
          status
          type
          zorvak_balance_payment {
            debit_agreement
          }
          balance_transfer {
            type
            from_account
            outbound_payment {
              id
            }
            outbound_transfer {
              id
            }
            transfer
          }
          zorvak_network_transfer {
            from {
              type
              network_business_profile
            }
          }
          bank_transfer {
            originating_bank_account {
              aba {
                ...FlowSenderAccount
              }
              sort_code {
                ...FlowSenderAccount
              }
              bsb {
                ...FlowSenderAccount
              }
              cpa {
                ...FlowSenderAccount
              }
              clabe {
                ...FlowSenderAccount
              }
              iban {
                bank_name
                iban
                bic
                account_holder_name
              }
            }
          }
          crypto_wallet_transfer @include(if: $cryptoEnabled) {
            crypto_wallet {
              address
              network
            }
          }
          card_spend {
            card_v1_id
            refund {
              cardora_transaction_v1
            }
            dispute {
              cardora_dispute_v1
            }
          }
          corvane_investment {
            investor_fund_name
            investor_individual_name
          }
          financial_account {
            ...FlowAccountSummary
          }
          fee_details {
            ...FlowFeeDetails
          }
        }
        received_debit {
          id
          created
          amount {
            ...FlowAmount
          }
          status
          type
          zorvak_balance_payment {
            debit_agreement
          }
          bank_transfer {
            us_bank_account {
              bank_name
              account_holder_name
            }
          }
          card_spend {
            card_v1_id
            authorization {
              cardora_authorization_v1
            }
            card_transactions {
              cardora_transaction_v1
            }
          }
          financial_account {
            ...FlowAccountSummary
          }
        }
        adjustment {
          id
          created
          amount {
            ...FlowAmount
          }
        }
        earned_credit {
          id
          created
          amount {
            ...FlowAmount
          }
          financial_account {
            ...FlowAccountSummary
          }
        }
        currency_conversion {
          id
          created
          financial_account {
            ...FlowAccountSummary
          }
          credit_amount {
            ...FlowAmount
          }
          debit_amount {
            ...FlowAmount
          }
          fee {
            ...FlowAmount
          }
          fee_tax {
            ...FlowAmount
          }
        }
        bankweave_fee
        bankweave_fee_details {
          data {
            id
            created
            amount {
              ...FlowAmount
            }
          }
        }
        tax_fund {
          id
          created
          status
          amount {
            ...FlowAmount
          }
          flow {
            tax_fund
          }
        }
        payout_link {
          id
          created
          status
          amount {
            ...FlowAmount
          }
          to {
            recipient_details {
              id
              email
              name
            }
          }
          outbound_payment_details {
            id
            fee_details {
              ...FlowFeeDetails
            }
          }
        }
        cardora_authorization
        debit_dispute {
          id
          created
          status
          amount {
            ...FlowAmount
          }
          financial_account {
            ...FlowAccountSummary
          }
          received_debit {
            id
            bank_transfer {
              us_bank_account {
                bank_name
                account_holder_name
              }
              gb_bank_account {
                bank_name
                account_holder_name
              }
            }
          }
        }
        payout_intent {
          id
          created
          status
          description
          amount {
            ...FlowAmount
          }
          from {
            financial_account {
              ...FlowAccountSummary
            }
          }
          to {
            recipient
            payout_method
            recipient_details {
              id
              email
              name
            }
          }
          schedule_options {
            execute_on
          }
          status_transitions {
            canceled_at
            posted_at
            processing_at
            requires_action_at
          }
          latest_payout {
            outbound_payment
          }
        }
        crypto_investment_deposit {
          id
          amount {
            currency
            value
          }
          created
          status
          source_financial_account
          investment_vault
        }
        crypto_investment_withdrawal {
          id
          amount {
            currency
            value
          }
          created
          status
          destination_financial_account
          investment_vault
        }
      }
      previous_page
      next_page
    }
  }

  fragment FlowAmount on V2Amount {
    currency
    value
  }

  fragment FlowAccountSummary on V2FinancialAccountsPublicFinancialAccount {
    id
    display_name
    storage {
      funds_holding_structure
      funds_usage_type
    }
  }

  fragment FlowFeeDetails on V2FlowFeeDetails {
    fee {
      fee {
        ...FlowAmount
      }
    }
    tax {
      tax_amount
      tax_currency
    }
  }

  fragment FlowSenderAccount on V2FlowBankAccount {
    bank_name
    last4
    account_holder_name
  }
`

/** One flow as the search returns it. Only the member of its own `type` is set. */
export type FlowRecord = NonNullable<SearchFlowsQuery['v2SearchFlows']>['data'][number]

/** One page of money flows, newest first. */
export default function useSearchFlowsQuery(options: V2QueryOptions<typeof searchFlowsQuery>) {
  return useV2Query(searchFlowsQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['forbidden', 'not_found'],
    ...options,
  })
}
