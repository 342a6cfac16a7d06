import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { type ApolloClient, ApolloLink } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { v2AnonymousTypes, v2PossibleTypes, v2TopLevelFields } from '@contracts/v2Tables.generated'
import { buildSchema, execute, GraphQLError, type GraphQLSchema } from 'graphql'
import type { ReactNode } from 'react'
import { from, map } from 'rxjs'
import type { DataConfig, SchemaConfig } from './client/DataConfig'
import { DataProvider } from './client/DataProvider'
import { QueryGroup, ScreenQueriesContext } from './classic/screenQueries'
import type { FetchFunction, HeaderRecord } from './FetchFunction'
import type { ApiError } from './operationContext'
import { getV1SchemaConfig, unstable_getV1SchemaConfig } from './v1/getV1SchemaConfig'
import type { V1ContextInput } from './v1/V1Context'
import { V1Provider } from './v1/V1Provider'

/** A recorded request. `input` holds the path, query and body parameters, or the gateway field's arguments. */
export type TestRequest = {
  name: string
  input: Record<string, unknown>
  headers: HeaderRecord
  method?: string
  url?: string
}

/**
 * Mock responses, keyed by endpoint ("GET /v1/payouts/:payout") or by gateway root field ("v2RetrieveWorkspace"). Each
 * is a value or a function of the request.
 */
export type TestAnswers = Record<string, unknown>

type TestOptions = {
  v1Context?: V1ContextInput
  /** Replaces the schema generated from the contract. */
  v1Schema?: SchemaConfig
}

/** Thrown by a mock handler to produce an error response. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly error: ApiError,
  ) {
    super(error.message ?? error.code)
  }
}

export const refuse = (status: number, error: ApiError) => () => {
  throw new Refusal(status, error)
}

/** A mock handler that simulates a network failure. */
export const loseConnection = () => {
  throw new TypeError('Network request failed')
}

const account: V1ContextInput = {
  accountId: 'acct_test',
  id: 'acct_test',
  apiKey: null,
  liveMode: 'FORCE_LIVE',
}

/**
 * The real data library with a mock server: `const data = createTestData({ 'GET /v1/payouts': { data: [], has_more:
 * false } })`, then render with `{ wrapper: data.Provider }`. A response may be a function of the request, sync or
 * async.
 */
export function createTestData(answers: TestAnswers = {}, options: TestOptions = {}) {
  const { v1Context = account } = options
  const served = { ...answers }
  const requests: TestRequest[] = []
  const answer = async (request: TestRequest): Promise<unknown> => {
    requests.push(request)
    const given = served[request.name]
    if (given === undefined)
      throw new Refusal(404, { code: 'not_served', message: `No answer for ${request.name}` })
    return typeof given === 'function' ? (given as (request: TestRequest) => unknown)(request) : given
  }
  const gateway: SchemaConfig = {
    apolloLink: createGatewayLink(answer),
    possibleTypes: v2PossibleTypes,
    anonymousTypes: v2AnonymousTypes,
    topLevelFields: v2TopLevelFields,
  }
  const config: DataConfig = {
    observability: { expectedApiErrors: [], mutedApiErrors: [] },
    fetch: createFetch(() => Object.keys(served), answer),
    graphql: {
      schemas: { gql: options.v1Schema ?? getV1SchemaConfig([]).gql, graphql: gateway },
    },
    unstable_wisp_data_revamp: {
      graphql: { schemas: [options.v1Schema ?? unstable_getV1SchemaConfig([]), gateway] },
      observability: { expectedErrors: [] },
    },
  }
  const view = { isInView: true }
  const screenQueries = new QueryGroup(() => view.isInView)
  let client: ApolloClient | undefined
  function Client() {
    client = useApolloClient()
    return null
  }
  return {
    requests,
    config,
    /** Adds or replaces mock responses. */
    serve: (more: TestAnswers) => Object.assign(served, more),
    /** Resets the caches, as sign-out and every account or mode switch do. */
    clear: () => client?.clearStore(),
    /** Renews all queries, as if the user had returned to their screen. */
    returnToScreen: () => screenQueries.renew(),
    /** Covers the screen of all queries, or shows it again. */
    setInView: (isInView: boolean) => Object.assign(view, { isInView }),
    Provider: ({ children }: { children?: ReactNode }) => (
      <DataProvider config={config}>
        <Client />
        <V1Provider {...v1Context}>
          <ScreenQueriesContext value={screenQueries}>{children}</ScreenQueriesContext>
        </V1Provider>
      </DataProvider>
    ),
  }
}

type Serve = (request: TestRequest) => Promise<unknown>

function createFetch(names: () => string[], answer: Serve): FetchFunction {
  return async (input, init) => {
    const method = init?.method ?? 'GET'
    const url = new URL(String(input), 'http://test')
    const { name, parameters } = match(names(), method, url.pathname)
    const body = typeof init?.body === 'string' ? (JSON.parse(init.body) as object) : {}
    const headers = init?.headers as HeaderRecord
    const request = { method, url: String(input), headers, name }
    try {
      const result = await answer({ ...request, input: { ...readQuery(url), ...body, ...parameters } })
      return new Response(JSON.stringify(result ?? null), { status: 200 })
    } catch (error) {
      if (error instanceof Refusal) return new Response(JSON.stringify(error), { status: error.status })
      throw error
    }
  }
}

function match(names: string[], method: string, path: string) {
  for (const name of names) {
    const [givenMethod, pattern = ''] = name.split(' ')
    const found = new RegExp(`^${pattern.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`).exec(path)
    if (givenMethod !== method || !found) continue
    const values = Object.entries(found.groups ?? {}).map(([key, value]) => [key, decodeURIComponent(value)])
    return { name, parameters: Object.fromEntries(values) as Record<string, unknown> }
  }
  return { name: `${method} ${path}`, parameters: {} }
}

function readQuery(url: URL): Record<string, unknown> {
  const query: Record<string, unknown> = {}
  for (const [name, value] of url.searchParams) {
    if (name.endsWith('[]')) query[name.slice(0, -2)] = url.searchParams.getAll(name)
    else query[name] = value
  }
  return query
}

let gatewayContract: GraphQLSchema | undefined

function readGatewayContract(): GraphQLSchema {
  const folder = join(__dirname, '../../../contracts/v2')
  return buildSchema(
    readdirSync(folder)
      .map((file) => readFileSync(join(folder, file), 'utf8'))
      .join('\n'),
  )
}

/** Executes against the contract: a field missing from the mock response is null, or an error if it is non-null. */
function createGatewayLink(answer: Serve): ApolloLink {
  return new ApolloLink(({ query, variables, getContext }) => {
    gatewayContract ??= readGatewayContract()
    const headers = (getContext().headers ?? {}) as HeaderRecord
    const rootValue = new Proxy(
      {},
      {
        get: (_, name) => (input: Record<string, unknown>) =>
          answer({ name: String(name), input, headers }).catch((error: unknown) => {
            if (!(error instanceof Refusal)) throw error
            const details = { ...error.error, status: error.status }
            throw new GraphQLError(error.message, { extensions: { error: details } })
          }),
      },
    )
    const result = Promise.resolve(
      execute({ schema: gatewayContract, document: query, rootValue, variableValues: variables }),
    )
    return from(result).pipe(map((given) => JSON.parse(JSON.stringify(given)) as ApolloLink.Result))
  })
}
