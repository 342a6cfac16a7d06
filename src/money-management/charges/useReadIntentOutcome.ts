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

/** A connection that hangs must not keep the next customer waiting. */
const patience = 5000

/** What `work` resolves with, or `otherwise` if it takes too long. */
export function withinPatience<Value>(work: Promise<Value>, otherwise: Value): Promise<Value> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => resolve(otherwise), patience)
    work.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}

/**
 * Reads from the network whether a payment went through. Until it has succeeded or been canceled, its outcome is
 * "unknown": a charge that timed out can still land. Never rejects: a failed or slow read means "unknown" too.
 */
export function useReadIntentOutcome(): (paymentIntentId: string) => Promise<IntentOutcome> {
  const [read] = useV1LazyQuery(paymentIntentOutcomeQuery, {
    fetchPolicy: 'network-only',
    component: 'paymentOutcome',
  })
  return useCallback(
    async (intent) => {
      const nothing = { data: undefined }
      const reading = read({ variables: { input: { intent } } }).catch(() => nothing)
      const { data } = await withinPatience(reading, nothing)
      const status = data?.v1PaymentIntentsIntent?.status
      if (status === 'succeeded') return 'succeeded'
      return status === 'canceled' ? 'not_paid' : 'unknown'
    },
    [read],
  )
}
