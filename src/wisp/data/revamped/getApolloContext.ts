/*
 * Combines the surrounding data context with one operation into the context that travels with its
 * request. The expected errors from the config are folded into the operation's own list and do not
 * remain as a separate field.
 */
import type { ObservabilityFns } from '@/observability/sinks'
import type { HeaderRecord } from '../FetchFunction'
import { type ErrorCodes, mergeExpectedErrorCodes } from './operationErrors'

export type DataContext = {
  expectedErrorsFromDataConfig: ErrorCodes
  headers: HeaderRecord
  observabilityFns: ObservabilityFns
  queryProject: string | undefined
  service: string | undefined
  boundaryViewToken: string | undefined
}

export type GraphQlOperation = {
  type: 'STANDALONE_QUERY' | 'COMPOSITION_QUERY' | 'MUTATION'
  operationName: string
  expectedErrors: ErrorCodes
  unsafeExpectAllErrors: boolean
}

/** The operation context from a Suspense hook. The executor adds the other fields that the links need. */
export type RevampedContext = Omit<DataContext, 'expectedErrorsFromDataConfig'> & {
  graphQlOperation: GraphQlOperation
  component: string | undefined
}

/**
 * Returns a copy with the operation's codes first: ['a'] with a configured ['b'] gives ['a', 'b'].
 * Duplicates stay, which is harmless for a membership check.
 */
export const mergeExpectedErrors = (
  configured: ErrorCodes,
  operation: GraphQlOperation,
): GraphQlOperation => ({
  ...operation,
  expectedErrors: mergeExpectedErrorCodes(operation.expectedErrors, configured),
})

export function getApolloContext(
  dataContext: DataContext,
  operation: GraphQlOperation,
  component: string | undefined,
): RevampedContext {
  const { expectedErrorsFromDataConfig, ...source } = dataContext
  // The empty headers come after the spread, so they replace those of the data context.
  return {
    ...source,
    headers: {},
    graphQlOperation: mergeExpectedErrors(expectedErrorsFromDataConfig, operation),
    component,
  }
}
