/*
 * Turns one GraphQL operation into HTTP requests and their responses back into one result.
 * `request` takes the calls that `prepare` worked out for the document, sends them at once through
 * `send`, and joins the answers. `send` takes `fetch` and its options from the operation's
 * context, builds the request from the field's arguments, and converts the body with the reader
 * made in `prepare`. An error status becomes an entry in `errors` beside the data of other fields,
 * while a failed fetch or a successful response with an unreadable body fails the whole operation.
 */
import { ApolloLink, Observable } from '@apollo/client'
import { type DocumentNode, OperationTypeNode } from 'graphql'
import { unstable_DataNetworkError } from '../../errors'
import { type GraphQlErrorRecord, getOperationContext } from '../../operationContext'
import { argumentsOf } from '../../readDocument'
import type { ApiTables } from './apiTables'
import { buildRequest } from './buildRequest'
import { createAnswerReader, emptyAnswers } from './createAnswerReader'
import { GraphQlGatewayCompatibilityError } from './linkErrors'
import { type RestCall, readRestCalls } from './readRestCalls'
import { rebuildErrorFromResponse } from './rebuildErrorFromResponse'
import { selectedPaths } from './selectedPaths'

type Answer = { data: Record<string, unknown> | null; errors?: GraphQlErrorRecord[] }
type PreparedCall = RestCall & { hasBody: boolean; read: ReturnType<typeof createAnswerReader> }

/** Executes an operation as HTTP requests, one per root field, and merges the responses into its result. */
export class RestLink extends ApolloLink {
  /**
   * Keyed by the document object, so a repeated operation is analyzed once and its entry can go
   * when the document does. Store nothing here that depends on variables: they are passed in with
   * each send.
   */
  private readonly prepared = new WeakMap<DocumentNode, PreparedCall[]>()

  constructor(private readonly tables: ApiTables) {
    super()
  }

  override request(
    operation: ApolloLink.Operation,
    forward?: ApolloLink.ForwardFunction,
  ): Observable<ApolloLink.Result> {
    const calls = this.prepare(operation)
    if (calls.length === 0 && forward) return forward(operation)
    return new Observable((observer) => {
      const aborter = new AbortController()
      Promise.all(calls.map((call) => this.send(operation, call, aborter.signal))).then(
        (answers) => {
          observer.next(join(answers) as ApolloLink.Result)
          observer.complete()
        },
        (error: unknown) => {
          // This error arrives as a result with `errors`, not as a failure of the stream. The data
          // of the other root fields is lost with it, because `Promise.all` has already rejected.
          if (error instanceof GraphQlGatewayCompatibilityError) {
            observer.next({ data: null, errors: [describe(error)] } as ApolloLink.Result)
            observer.complete()
          } else observer.error(error)
        },
      )
      // Also runs after an error, so when one call fails, its siblings still under way are
      // cancelled.
      return () => aborter.abort()
    })
  }

  private prepare({ query, operationType }: ApolloLink.Operation): PreparedCall[] {
    const known = this.prepared.get(query)
    if (known) return known
    const kind = operationType === OperationTypeNode.MUTATION ? 'mutation' : 'query'
    const { answers, overrides } = this.tables
    const calls = readRestCalls(query).map((call) => {
      const name = call.field.name.value
      const type = answers[kind][name]
      // Thrown before anything is sent or stored, so the next attempt checks again.
      if (!type) throw new Error(`The contract has no ${kind} ${name}: run npm run generate`)
      // The override is spread after the call, so its method or path wins over the document's.
      return {
        ...call,
        ...overrides[kind][name],
        hasBody: !emptyAnswers.has(type),
        read: createAnswerReader(query, call, type, this.tables),
      }
    })
    this.prepared.set(query, calls)
    return calls
  }

  private async send(
    operation: ApolloLink.Operation,
    call: PreparedCall,
    signal: AbortSignal,
  ): Promise<Answer> {
    const { fetch, fetchOptions, headers } = getOperationContext(operation)
    if (!fetch) throw new Error(`${operation.operationName} has no fetch to send it with`)
    const { input, idempotencyKey } = argumentsOf(call.field, operation.variables)
    const request = buildRequest(
      { ...call, input: input as Record<string, unknown> | null, idempotencyKey },
      selectedPaths(operation.query, call),
    )
    const { url, ...init } = request
    // The order of the spreads matters: the call's own headers win over the context's, and
    // `signal` comes last so that `fetchOptions` cannot replace it and break cancelling.
    const response = await fetch(url, {
      ...init,
      ...fetchOptions,
      headers: { ...headers, ...init.headers },
      signal,
    }).catch((error: unknown) => {
      // The fetch may refuse a response that it cannot use, and tell its status.
      const { status } = { ...(error as { status?: number } | null) }
      throw networkError(error, status ?? -1, null)
    })
    // Set before the body is read, so the context holds the response even if reading fails. With
    // several root fields, the last response to arrive stays.
    operation.setContext({ response })
    const body = await readBody(response, call.hasBody)
    if (!response.ok) return { data: null, errors: [rebuildErrorFromResponse(response, body, call.key)] }
    return { data: { [call.key]: call.read(body, operation.variables) } }
  }
}

/**
 * Throws a network error for a truncated or non-JSON body. For an error status it returns null, to keep the status.
 * Where a body is due, an empty one is a network error too: Android reports none when the connection breaks right after
 * the headers.
 */
async function readBody(response: Response, hasBody: boolean): Promise<unknown> {
  try {
    const text = await response.text()
    const isEmpty = text === '' && (!hasBody || response.status === 204)
    return isEmpty ? null : JSON.parse(text)
  } catch (error) {
    if (!response.ok) return null
    throw networkError(error, response.status, response.headers.get('request-id'))
  }
}

function networkError(cause: unknown, status: number, requestId: string | null) {
  const message = cause instanceof Error ? cause.message : String(cause)
  return Object.assign(new unstable_DataNetworkError(message, status, requestId), { cause })
}

function join(answers: Answer[]): Answer {
  const errors = answers.flatMap((answer) => answer.errors ?? [])
  // Null answers add nothing to the merge. If field `a` fails and `b` succeeds, the data is `{ b
  // }` without a key for `a`; it is null only when no field has data.
  const data = answers.some((answer) => answer.data)
    ? Object.assign({}, ...answers.map((answer) => answer.data))
    : null
  return errors.length > 0 ? { data, errors } : { data }
}

const describe = ({ message, path }: GraphQlGatewayCompatibilityError): GraphQlErrorRecord => ({
  message,
  path,
  extensions: {
    actionId: null,
    traceId: null,
    unstable_requestId: null,
    error: { code: 'graphql_gateway_compatibility_error', status: -1 },
  },
})
