import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors'
import type { GraphQlErrorRecord } from './operationContext'

type ApolloErrorOptions = {
  graphQLErrors?: readonly GraphQlErrorRecord[]
  clientErrors?: readonly Error[]
  networkError?: Error | null
  errorMessage?: string
}

/** The error type of every failed query, lazy query and mutation, independent of the underlying client. */
export class ApolloError extends Error {
  override readonly name = 'ApolloError'
  /** The errors that the server returned; empty if there was no response. */
  readonly graphQLErrors: readonly GraphQlErrorRecord[]
  readonly clientErrors: readonly Error[]
  /** Set if no usable response arrived. */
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

/** The message of a mutation's error when its response is empty, so that nobody knows whether it took effect. */
export const NO_ANSWER = 'The server did not say whether this worked.'

/** A GraphQL error created by one of our links. */
export class GraphQlError extends Error {
  override readonly name = 'GraphQlError'
}

/** A request that got no response, or an unreadable one. */
export class unstable_DataNetworkError extends Error {
  override readonly name = 'DataNetworkError'
  /** The HTTP status, or -1 if there was no response. */
  readonly status: number
  readonly requestId: string | null

  constructor(message: string, status: number, requestId: string | null) {
    super(message)
    this.status = status
    this.requestId = requestId
  }
}

/** Whether the server demands a sign-in or a step-up, in any form that its 401 takes. */
export function isUnauthorized(error: ApolloError | undefined): boolean {
  const { networkError, graphQLErrors = [] } = error ?? {}
  if (ServerError.is(networkError)) return networkError.statusCode === 401
  return graphQLErrors.some(({ extensions }) => {
    const { status, endpointStatus } = extensions?.error ?? {}
    return status === 401 || endpointStatus === 401
  })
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
