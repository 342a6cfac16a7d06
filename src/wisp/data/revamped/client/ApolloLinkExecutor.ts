/*
 * Sends a GraphQL operation through the Apollo client's links and reduces what comes out, be it a
 * response, an error or a synchronous throw, to one result shape passed to `onResult`. Callers
 * therefore need no error path of their own. Resets and late mutation responses arrive as special
 * error classes, and are turned into flags on the result.
 */
import { type ApolloClient, ApolloLink, type DocumentNode } from '@apollo/client'
import type { SchemaConfig } from '../../client/DataConfig'
import { DataResetError } from '../../client/dataErrors'
import { LateAnswer } from '../../client/LateAnswer'
import { unstable_DataNetworkError } from '../../errors'
import type { FetchFunction } from '../../FetchFunction'
import type { GraphQlErrorRecord, OperationContext } from '../../operationContext'
import type { RevampedContext } from '../getApolloContext'
import { noErrors, toClientErrors } from '../operationErrors'
import type { Answer } from './StoredResult'

/**
 * `isLate`: a mutation's response arrived after a reset; return it to the caller, but do not cache it.
 * `isCutOff`: a reset aborted the query, so there is no response.
 */
export type ExecutionResult = Answer & { isLate?: true; isCutOff?: true }

export type Execution = { unsubscribe: () => void }

/** Runs operations through the client's links. Each yields exactly one result, even on failure. */
export class ApolloLinkExecutor {
  constructor(
    private readonly client: ApolloClient,
    private readonly schemas: readonly SchemaConfig[] | undefined,
    private readonly fetch: FetchFunction | undefined,
  ) {}

  execute(
    query: DocumentNode,
    variables: Record<string, unknown> | undefined,
    operationContext: RevampedContext,
    onResult: (result: ExecutionResult) => void,
  ): Execution {
    const { expectedErrors, unsafeExpectAllErrors } = operationContext.graphQlOperation
    const context: OperationContext = {
      ...operationContext,
      client: this.client,
      expectedErrors,
      areAllErrorsExpected: unsafeExpectAllErrors,
      fetch: this.fetch,
      schemas: this.schemas,
    }
    // Lets `complete` recognize a stream that ended without emitting anything. Without that check,
    // the caller would wait forever for a result.
    let isAnswered = false
    const answer = (result: ExecutionResult) => {
      isAnswered = true
      onResult(result)
    }
    const request = { query, variables, context }
    try {
      // A link may respond synchronously, in which case `onResult` runs before the caller has
      // received the subscription.
      return ApolloLink.execute(this.client.link, request, { client: this.client }).subscribe({
        next: (result) => answer(toAnswer(result)),
        error: (error: unknown) => answer(toFailure(error)),
        complete: () => {
          if (!isAnswered) answer(toFailure(new Error('The operation ended without a result')))
        },
      })
    } catch (error) {
      // A link threw synchronously, which indicates a bug in the document.
      operationContext.observabilityFns.errors.error(error, { project: 'wisp_core' })
      answer(toFailure(error))
      // There is no subscription to end, but callers still expect something they can cancel.
      return { unsubscribe: () => {} }
    }
  }
}

/**
 * An empty `errors` array counts as success: `{ data, errors: [] }` gives `errors: null`. Absent
 * data becomes null.
 */
function toAnswer(result: ApolloLink.Result): Answer {
  const { data, errors } = result as { data?: object | null; errors?: readonly GraphQlErrorRecord[] }
  return { data: data ?? null, errors: errors?.length ? { ...noErrors, graphQlErrors: errors } : null }
}

/**
 * The first two cases are not failures. A `LateAnswer` around `{ data: { ok: true } }` becomes `{
 * data: { ok: true }, errors: null, isLate: true }`, while a `DataResetError` yields neither data
 * nor errors, so callers must check `isCutOff` before taking the null data for a response.
 */
function toFailure(error: unknown): ExecutionResult {
  if (error instanceof DataResetError) return { data: null, errors: null, isCutOff: true }
  if (error instanceof LateAnswer) return { ...toAnswer(error.result), isLate: true }
  if (error instanceof unstable_DataNetworkError)
    return { data: null, errors: { ...noErrors, networkErrors: [error] } }
  return { data: null, errors: toClientErrors(error) }
}
