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
import type { FetchFunction, HeaderRecord } from './FetchFunction'
import type { ApiError } from './operationContext'
import { getV1SchemaConfig, unstable_getV1SchemaConfig } from './v1/getV1SchemaConfig'
import type { V1ContextInput } from './v1/V1Context'
import { V1Provider } from './v1/V1Provider'

/** What reached the server. `input` holds the parameters of path, query and body, or the gateway's arguments. */
export type TestRequest = {
  name: string
  input: Record<string, unknown>
  headers: HeaderRecord
  method?: string
  url?: string
}

/**
 * By call ("GET /v1/payouts/:payout") or, for the gateway, by root field ("v2RetrieveWorkspace"): the answer, or a
 * function that makes it of the request.
 */
export type TestAnswers = Record<string, unknown>

type TestOptions = {
  v1Context?: V1ContextInput
  /** Instead of the contract's. */
  v1Schema?: SchemaConfig
}

/** An answer with which the server refuses. */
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

/** The request gets no answer, as without a network. */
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
 * The real data library with a server inside the test:
 * `const data = createTestData({ 'GET /v1/payouts': { data: [], has_more: false } })`, then render with
 * `{ wrapper: data.Provider }`. An answer may be a function of the request, also an async one.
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
  let client: ApolloClient | undefined
  function Client() {
    client = useApolloClient()
    return null
  }
  return {
    requests,
    config,
    /** Changes what the server answers from now on. */
    serve: (more: TestAnswers) => Object.assign(served, more),
    /** What sign-out and every switch of account or mode do. */
    clear: () => client?.clearStore(),
    Provider: ({ children }: { children?: ReactNode }) => (
      <DataProvider config={config}>
        <Client />
        <V1Provider {...v1Context}>{children}</V1Provider>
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

/** Answers from the contract: a field that the answer lacks is null, and a missing one that must not be is an error. */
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
