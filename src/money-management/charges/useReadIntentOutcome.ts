import { useCallback } from 'react'
import { gql } from '@wisp/data'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import type {
  PaymentIntentOutcomeQuery,
  PaymentIntentOutcomeQueryVariables,
} from './useReadIntentOutcome.generated'

const paymentIntentOutcomeQuery = gql<PaymentIntentOutcomeQuery, PaymentIntentOutcomeQueryVariables>`
  query PaymentIntentOutcomeQuery(
    $input: OpenapiGetV1PaymentIntentsIntentInput!
    $v1Context: V1ContextInput!
  ) {
    v1PaymentIntentsIntent(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/payment_intents/:intent") {
      id
      status
    }
  }
`

export type IntentOutcome = 'succeeded' | 'not_paid' | 'unknown'

/**
 * Reads from the network whether a payment went through. Until it has succeeded or been canceled, its outcome is
 * "unknown": a charge that timed out can still land. Never rejects: a failed read means "unknown" too.
 */
export function useReadIntentOutcome(): (paymentIntentId: string) => Promise<IntentOutcome> {
  const [read] = useV1LazyQuery(paymentIntentOutcomeQuery, {
    fetchPolicy: 'network-only',
    component: 'paymentOutcome',
  })
  return useCallback(
    async (intent) => {
      const { data } = await read({ variables: { input: { intent } } }).catch(() => ({ data: undefined }))
      const status = data?.v1PaymentIntentsIntent?.status
      if (status === 'succeeded') return 'succeeded'
      return status === 'canceled' ? 'not_paid' : 'unknown'
    },
    [read],
  )
}
