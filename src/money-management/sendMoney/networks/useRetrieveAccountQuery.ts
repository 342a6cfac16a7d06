import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import { v2AddressFragment } from '../../recipients/documents/accountFragments'
import type { RetrieveAccountQuery, RetrieveAccountQueryVariables } from './useRetrieveAccountQuery.generated'

export const retrieveAccountQuery = graphql<RetrieveAccountQuery, RetrieveAccountQueryVariables>`
  query RetrieveAccountQuery($account_id: ID!, $v2Context: ZorvakContextInput!) {
    v2RetrieveAccount: v2RoutingRetrieveAccount(id: $account_id, context: $v2Context) {
      id
      name
      email
      configuration {
        supportable_features {
          recipient_data
        }
        recipient_data {
          default_outbound_destination {
            id
            type
          }
          features {
            bank_accounts {
              local {
                status
              }
              wire {
                status
              }
              rtp {
                status
              }
              sepa_instant {
                status
              }
              npp {
                status
              }
              fast {
                status
              }
            }
            cards {
              status
            }
          }
        }
      }
      legal_entity_data {
        country
        business_type
        name
        phone
        address {
          ...V2AddressFragment
        }
        representative {
          given_name
          surname
          address {
            ...V2AddressFragment
          }
          dob {
            day
            month
            year
          }
          id_numbers {
            type
          }
          nationalities
          phone
        }
        id_numbers {
          type
        }
      }
    }
  }
  ${v2AddressFragment}
`

/** The recipient as the steps of sending money need it. */
export default function useRetrieveAccountQuery(options: V2QueryOptions<typeof retrieveAccountQuery>) {
  return useV2Query(retrieveAccountQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: [],
    ...options,
  })
}
