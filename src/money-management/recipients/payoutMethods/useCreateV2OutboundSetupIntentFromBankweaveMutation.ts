import { graphql } from '@wisp/data'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import { outboundSetupIntentFragment } from './outboundSetupIntentFragment'
import type {
  CreateV2OutboundSetupIntentFromBankweaveMutation,
  CreateV2OutboundSetupIntentFromBankweaveMutationVariables,
} from './useCreateV2OutboundSetupIntentFromBankweaveMutation.generated'

export const createV2OutboundSetupIntentFromBankweaveMutation = graphql<
  CreateV2OutboundSetupIntentFromBankweaveMutation,
  CreateV2OutboundSetupIntentFromBankweaveMutationVariables
>`
  mutation CreateV2OutboundSetupIntentFromBankweaveMutation(
    $bankweaveAccount: String
    $bankweaveSession: String
    $usageIntent: V2OutboundSetupIntentsUsageIntent
    $v2Context: ZorvakContextInput!
  ) {
    v2CreateOutboundSetupIntentFromBankweave(
      bankweave_account: $bankweaveAccount
      bankweave_session: $bankweaveSession
      usage_intent: $usageIntent
      context: $v2Context
    ) {
      ...OutboundSetupIntentFragment
    }
  }
  ${outboundSetupIntentFragment}
`

type Options = V2MutationOptions<typeof createV2OutboundSetupIntentFromBankweaveMutation>

const useMutation = (options: Options) =>
  useV2Mutation(createV2OutboundSetupIntentFromBankweaveMutation, options)

/** Adds a bank account that was linked with Bankweave. A retry with the same account adds it only once. */
export default function useCreateV2OutboundSetupIntentFromBankweaveMutation(options?: Options) {
  return useIdempotentMutation(useMutation, {
    expectedErrors: [
      'forbidden',
      'invalid_payout_method_bank_account',
      'blocked_payout_method_bank_account',
      'unsupported_payout_method_bank_account',
      'limit_payout_method_bank_account',
      'invalid_bankweave',
      'bankweave_not_found',
      'active_outbound_setup_intent_exists_for_payout_method',
    ],
    ...options,
  })
}
