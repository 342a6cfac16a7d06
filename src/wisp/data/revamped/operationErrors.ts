import type { ApolloError } from '../errors'
import type { GraphQlErrorRecord } from '../operationContext'

/** How the suspending hooks hand on what went wrong, by where it did. */
export type OperationErrors = {
  graphQlErrors: readonly GraphQlErrorRecord[]
  clientErrors: readonly Error[]
  networkErrors: readonly Error[]
}

export const toOperationErrors = (error: ApolloError | undefined): OperationErrors | null =>
  error
    ? {
        graphQlErrors: error.graphQLErrors,
        clientErrors: error.clientErrors,
        networkErrors: error.networkError ? [error.networkError] : [],
      }
    : null
