import { gql } from '@wisp/data'

/** The object that caused a balance transaction. Its `created` may be absent on other kinds, hence the second alias. */
export const payoutDetailTransactionsSourceFragment = gql`
  fragment PayoutDetailTransactionsSourceFragment on OpenapiBalanceTransaction
  @params(expand: ["source.charge"]) {
    id
    object
    source {
      __typename
      ... on OpenapiCharge {
        id
        object
        created
      }
      ... on OpenapiPayout {
        id
        object
        created
      }
      ... on OpenapiRefund {
        id
        object
        created
        charge {
          id
          object
        }
      }
      ... on OpenapiDispute {
        id
        object
        created
        charge {
          id
          object
        }
      }
      ... on OpenapiOtherBalanceTransactionSource {
        id
        object
        createdIfKnown: created
        createdAt: created_at
      }
    }
  }
`
