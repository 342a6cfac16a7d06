/*
 * Reads the error code from either a bare list of GraphQL errors or an object that carries one,
 * and checks it against expected codes.
 */
import type { GraphQlErrorRecord } from './operationContext'

type WithErrors = { graphQLErrors?: readonly GraphQlErrorRecord[] }
type Failure = WithErrors | readonly GraphQlErrorRecord[] | Error | null | undefined

const isList = (failure: Failure): failure is readonly GraphQlErrorRecord[] => Array.isArray(failure)

/** The server's error code, such as "resource_missing". Undefined after a network failure. */
export function getGraphQLErrorCode(error: Failure): string | undefined {
  const errors = isList(error) ? error : (error as WithErrors | null | undefined)?.graphQLErrors
  // Only the first error counts. A plain Error, null or an empty list gives undefined.
  return errors?.[0]?.extensions?.error?.code
}

export function isExpectedGraphQLError(error: Failure, codes: readonly string[]): boolean {
  const code = getGraphQLErrorCode(error)
  return code !== undefined && codes.includes(code)
}
