/*
 * Sorts an error by its code into expected, muted or unexpected, using the lists in the
 * operation's context, and gives network failures the same shape so they can be sorted too.
 */
import type { GraphQlErrorRecord, OperationContext } from '../operationContext'

export type ErrorClass = 'expected' | 'muted' | 'unexpected'

export const getErrorCode = (error: GraphQlErrorRecord) =>
  error.extensions?.error?.code ?? 'could_not_get_error_code'

type Expectations = Pick<OperationContext, 'expectedErrors' | 'mutedErrors' | 'areAllErrorsExpected'>

/**
 * Expected wins over muted when a code is in both lists. An error without a code is looked up
 * under the fallback code.
 */
export function classifyError(error: GraphQlErrorRecord, expectations: Expectations): ErrorClass {
  const { expectedErrors, mutedErrors, areAllErrorsExpected } = expectations
  const code = getErrorCode(error)
  if (areAllErrorsExpected || expectedErrors?.includes(code)) return 'expected'
  return mutedErrors?.includes(code) ? 'muted' : 'unexpected'
}

/** Represents a network failure as a GraphQL error record. */
export const toNetworkErrorRecord = (message: string): GraphQlErrorRecord => ({
  message,
  locations: [],
  path: ['_network_'],
  extensions: {
    actionId: null,
    traceId: null,
    unstable_requestId: null,
    error: { code: 'network_error', source: 'network', status: -1 },
  },
})
