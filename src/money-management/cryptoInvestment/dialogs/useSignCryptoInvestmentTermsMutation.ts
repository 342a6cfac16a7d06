import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  SignCryptoInvestmentTermsMutation,
  SignCryptoInvestmentTermsMutationVariables,
} from './useSignCryptoInvestmentTermsMutation.generated'

export const signCryptoInvestmentTermsMutation = gql<
  SignCryptoInvestmentTermsMutation,
  SignCryptoInvestmentTermsMutationVariables
>`
  mutation SignCryptoInvestmentTermsMutation($vaultId: String!, $v1Context: V1ContextInput!) {
    v1CryptoInvestmentTermsId(input: { id: $vaultId }, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/crypto_investment/terms/:id") {
      acceptedTerms: accepted_terms
    }
  }
`

/** Accepts a vault's investment terms for the business. */
export default function useSignCryptoInvestmentTermsMutation(
  options?: V1MutationOptions<typeof signCryptoInvestmentTermsMutation>,
) {
  return useV1Mutation(signCryptoInvestmentTermsMutation, options)
}
