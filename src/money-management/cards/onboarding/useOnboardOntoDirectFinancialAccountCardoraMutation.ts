import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  OnboardOntoDirectFinancialAccountCardoraMutation,
  OnboardOntoDirectFinancialAccountCardoraMutationVariables,
} from './useOnboardOntoDirectFinancialAccountCardoraMutation.generated'

export const onboardOntoDirectFinancialAccountCardoraMutation = gql<
  OnboardOntoDirectFinancialAccountCardoraMutation,
  OnboardOntoDirectFinancialAccountCardoraMutationVariables
>`
  mutation OnboardOntoDirectFinancialAccountCardoraMutation($v1Context: V1ContextInput!) {
    v1CardoraOnboardOntoDirectFinancialAccountCardora(v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/cardora/onboard_onto_direct_financial_account_cardora") {
      dummyFieldDoNotUse
    }
  }
`

/** That there is an answer means success: nothing of it is read. */
export default function useOnboardOntoDirectFinancialAccountCardoraMutation(
  options?: V1MutationOptions<typeof onboardOntoDirectFinancialAccountCardoraMutation>,
) {
  return useV1Mutation(onboardOntoDirectFinancialAccountCardoraMutation, options)
}
