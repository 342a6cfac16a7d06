import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  RetrieveTransactionQuery,
  RetrieveTransactionQueryVariables,
} from './useRetrieveTransactionQuery.generated'

export const retrieveTransactionQuery = graphql<RetrieveTransactionQuery, RetrieveTransactionQueryVariables>`
  query RetrieveTransactionQuery($v2Context: ZorvakContextInput!, $id: ID!, $includeFees: Boolean! = false) {
    v2RetrieveTransaction(context: $v2Context, id: $id) {
      id
      scheduleFundsAvailability: schedule_funds_availability {
        amount {
          currency
          value
        }
        effectiveAt: effective_at
      }
      flow {
        outboundTransfer: outbound_transfer {
          id
          receiptUrl: receipt_url
        }
        outboundPayment: outbound_payment {
          id
          receiptUrl: receipt_url
          feeDetails: fee_details @include(if: $includeFees) {
            feeEntries: fee_entries {
              id
              productFeature: product_feature
              tax {
                amount: tax_amount
                currency: tax_currency
              }
              fee {
                fee {
                  currency
                  value
                }
              }
            }
          }
        }
        receivedCredit: received_credit {
          id
          receiptUrl: receipt_url
        }
        receivedDebit: received_debit {
          id
          receiptUrl: receipt_url
        }
        inboundTransfer: inbound_transfer {
          id
          receiptUrl: receipt_url
        }
      }
    }
  }
`

/** A transaction's availability, receipt and fees. */
export default function useRetrieveTransactionQuery(
  options: V2QueryOptions<typeof retrieveTransactionQuery>,
) {
  return useV2Query(retrieveTransactionQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['auth_challenge_required'],
    ...options,
  })
}
