import { useCallback } from 'react'
import { ApolloError } from '@wisp/data'
import type { Mutate, MutationOutcome, MutationState } from '@wisp/data/classic/operationTypes'
import type { V1MutationOptions, V1VariablesOf } from '@wisp/data/v1/v1Types'
import useCreateRefundMutation, { type createRefundMutation } from './useCreateRefundMutation'
import type { CreateRefundMutation } from './useCreateRefundMutation.generated'

type Variables = V1VariablesOf<typeof createRefundMutation>

/** An error with an empty message, so that the screen shows its own text for a failed refund. */
const withoutRefund = () => {
  const error = new ApolloError({ errorMessage: '' })
  return { data: undefined, error, errors: error }
}

function requireRefund(
  outcome: MutationOutcome<CreateRefundMutation>,
): MutationOutcome<CreateRefundMutation> {
  const { error, data } = outcome
  if (!error) return data.v1Refunds?.__typename === 'OpenapiRefund' ? outcome : withoutRefund()
  const { graphQLErrors, networkError } = error
  const isUnreadable = !networkError || networkError.name === 'UnionTypenameError'
  return graphQLErrors.length === 0 && isUnreadable ? withoutRefund() : outcome
}

/**
 * A refund mutation that resolves with either the refund or an error. A response without a refund must count as a
 * failure so that the idempotency key is kept: with a new key, the next attempt could refund the money twice.
 */
export function useRefundMutation(
  options?: V1MutationOptions<typeof createRefundMutation>,
): [Mutate<CreateRefundMutation, Variables>, MutationState<CreateRefundMutation>] {
  const [mutate, state] = useCreateRefundMutation(options)
  const run = useCallback<typeof mutate>(async (call) => requireRefund(await mutate(call)), [mutate])
  return [run, state]
}
