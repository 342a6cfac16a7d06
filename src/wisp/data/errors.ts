import { CombinedGraphQLErrors } from '@apollo/client/errors'
import type { GraphQlErrorRecord } from './operationContext'

type ApolloErrorOptions = {
  graphQLErrors?: readonly GraphQlErrorRecord[]
  clientErrors?: readonly Error[]
  networkError?: Error | null
  errorMessage?: string
}

/** How every failed query, lazy query or mutation fails, whatever the client underneath. */
export class ApolloError extends Error {
  override readonly name = 'ApolloError'
  /** What the server refused; empty when the request never got an answer. */
  readonly graphQLErrors: readonly GraphQlErrorRecord[]
  readonly clientErrors: readonly Error[]
  /** Why no usable answer arrived. */
  readonly networkError: Error | null

  constructor({
    graphQLErrors = [],
    clientErrors = [],
    networkError = null,
    errorMessage,
  }: ApolloErrorOptions) {
    const causes = [...graphQLErrors, ...clientErrors, ...(networkError ? [networkError] : [])]
    super(errorMessage ?? causes.map((cause) => cause.message).join('\n'))
    this.graphQLErrors = graphQLErrors
    this.clientErrors = clientErrors
    this.networkError = networkError
  }
}

/** One GraphQL error that a link of ours makes. */
export class GraphQlError extends Error {
  override readonly name = 'GraphQlError'
}

/** A request that got no answer, or none that could be read. */
export class unstable_DataNetworkError extends Error {
  override readonly name = 'DataNetworkError'
  /** The HTTP status, -1 when no answer arrived. */
  readonly status: number
  readonly requestId: string | null

  constructor(message: string, status: number, requestId: string | null) {
    super(message)
    this.status = status
    this.requestId = requestId
  }
}

const converted = new WeakMap<object, ApolloError>()

/** The same failure always becomes the same error: screens compare errors by identity. */
export function toApolloError(error: unknown): ApolloError {
  if (error instanceof ApolloError) return error
  const cause = error instanceof Error ? error : new Error(String(error))
  const known = converted.get(cause)
  if (known) return known
  const result = CombinedGraphQLErrors.is(cause)
    ? new ApolloError({ graphQLErrors: cause.errors as readonly GraphQlErrorRecord[] })
    : new ApolloError({ networkError: cause })
  converted.set(cause, result)
  return result
}
