import { graphql } from '@wisp/data'

/** What the account's own screen shows of it. */
export const financialAccountWithBalanceFragment = graphql`
  fragment FinancialAccountWithBalanceFragment on V2FinancialAccountsPublicFinancialAccount {
    id
    type
    status
    country
    displayName: display_name
    featureDetails: feature_details {
      storageFinancialAddresses: storage_financial_addresses {
        aba {
          id
          status
        }
      }
    }
    storage {
      holdsCurrencies: holds_currencies
      fundsHoldingStructure: funds_holding_structure
      fundsUsageType: funds_usage_type
    }
    payments {
      defaultCurrency: default_currency
      settlementCurrencies: settlement_currencies
    }
    credit {
      fundedBy: funded_by {
        type
      }
    }
    multiprocessorSettlement: multiprocessor_settlement {
      settlementCurrencies: settlement_currencies
    }
    balance {
      available {
        value {
          currency
          value
        }
      }
      inboundPending: inbound_pending {
        value {
          currency
          value
        }
      }
      outboundPending: outbound_pending {
        value {
          currency
          value
        }
      }
    }
  }
`
