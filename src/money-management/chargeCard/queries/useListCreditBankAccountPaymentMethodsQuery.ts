import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListCreditBankAccountPaymentMethodsQuery,
  ListCreditBankAccountPaymentMethodsQueryVariables,
} from './useListCreditBankAccountPaymentMethodsQuery.generated'

export const listCreditBankAccountPaymentMethodsQuery = graphql<
  ListCreditBankAccountPaymentMethodsQuery,
  ListCreditBankAccountPaymentMethodsQueryVariables
>`
  query ListCreditBankAccountPaymentMethodsQuery($v2Context: ZorvakContextInput!) {
    v2ListPayoutMethods(context: $v2Context) {
      data {
        id
        type
        alternativeReference: alternative_reference {
          id
        }
        bankAccount: bank_account {
          bankName: bank_name
          last4
          country
          supportedCurrencies: supported_currencies
        }
      }
    }
    v2ListUsBankAccounts(context: $v2Context) {
      data {
        id
        verification {
          status
        }
      }
    }
  }
`

/** The bank accounts that could pay the card's balance, and whether each is verified. */
export default function useListCreditBankAccountPaymentMethodsQuery(
  options: V2QueryOptions<typeof listCreditBankAccountPaymentMethodsQuery>,
) {
  return useV2Query(listCreditBankAccountPaymentMethodsQuery, {
    fetchPolicy: 'cache-and-network',
    ...options,
  })
}
