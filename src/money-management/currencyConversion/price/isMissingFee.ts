import { ApolloError } from '@wisp/data'
import type { ReportsFns } from '@/observability/sinks'

/** Whether there is no price for the currency, which is no failure. Other invalid requests are reported. */
export function isMissingFee(error: unknown, report?: ReportsFns['error']): boolean {
  const errors = error instanceof ApolloError ? error.graphQLErrors : []
  const invalid = errors.find(({ extensions }) => extensions?.error?.code === 'invalid_fields')
  if (!invalid) return false
  const { message } = invalid
  if (
    message.includes('Some fields in the request were invalid') &&
    message.includes("'amount.currency: Currency not supported.'")
  )
    return true
  report?.('[FeeEstimateQuery] unhandled fee missing', {
    project: 'recipient_payouts',
    extras: { missingFeeError: invalid },
  })
  return false
}
