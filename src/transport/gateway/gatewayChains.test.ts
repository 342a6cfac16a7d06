/*
 * Runs the classic and revamped link chains end to end against a fake fetch, and pins where they
 * agree and where they differ. Tests usually build their answers with serve, hand the resulting
 * fetch to a chain through the operation context, and then check the recorded requests or the
 * merged result. The chains are built once for the whole suite, so anything specific to a test has
 * to travel in the context or variables. The main difference is in failures: a refused route
 * rejects the classic operation, but becomes an entry in errors in the revamped one.
 */
import { type ApolloClient, ApolloLink, gql } from '@apollo/client'
import { lastValueFrom, type Observable } from 'rxjs'
import { createV2ApolloLink as createClassicLink } from './classic/createV2ApolloLink'
import { isReauthHandled, markReauthHandled } from './reauthHandled'
import { createV2ApolloLink as createRevampedLink } from './revamped/createV2ApolloLink'

const chains = { classic: createClassicLink('/graphql'), revamped: createRevampedLink('/graphql') }
type Chain = keyof typeof chains

type Sent = { url: string; headers: Record<string, string>; body: { query: string; variables: object } }
type Answer = { status?: number; body?: unknown; headers?: Record<string, string> }

/** A fake server that responds per route and records the requests. */
function serve(answers: { default?: Answer | Error; multiregion?: Answer | Error }) {
  const sent: Sent[] = []
  const fetch = jest.fn(async (url: string, init: { headers: Record<string, string>; body: string }) => {
    sent.push({ url, headers: init.headers, body: JSON.parse(init.body) as Sent['body'] })
    // The prefix test lets the query string vary, as in /graphql/multiregion?name=Both.
    const answer = url.startsWith('/graphql/multiregion') ? answers.multiregion : answers.default
    // Throwing here rejects the fetch promise, which stands for a request that got no response at
    // all.
    if (answer instanceof Error) throw answer
    // A new Response for each call, because a body can be read only once.
    return new Response(JSON.stringify(answer?.body ?? { data: {} }), {
      status: answer?.status ?? 200,
      headers: { 'content-type': 'application/json', ...answer?.headers },
    })
  })
  return { fetch, sent }
}

function run(chain: Chain, text: string, context: object, variables: Record<string, unknown> = {}) {
  const answer = ApolloLink.execute(
    chains[chain],
    { query: gql(text), variables, context },
    { client: {} as ApolloClient },
  ) as Observable<{ data: unknown; errors?: { message: string; extensions: Record<string, unknown> }[] }>
  // Rejects when the chain emits an error, which the failure tests rely on.
  return lastValueFrom(answer)
}

// The first field lives on the default route, the second on the multi-region one.
const twoRoutes = `
  query Both($v2Context: ZorvakContextInput!, $unused: String) {
    first: v2RetrieveWorkspace(context: $v2Context) { ...Name }
    second: v2GetCompartmentByV1AccountGraphQL(context: $v2Context) { compartment_id }
    third: v2GetOrganizationById(context: $v2Context) { id }
  }
  fragment Name on V2CompartmentsWorkspace { name }
`
const oneRoute = 'query One { v2RetrieveWorkspace { id } }'
const chainNames = Object.keys(chains) as Chain[]

describe.each(chainNames)('the %s chain', (chain) => {
  it('sends one request per backend route and merges the results in route order', async () => {
    const server = serve({
      default: { body: { data: { first: 1, third: 3 } } },
      multiregion: { body: { data: { second: 2 } } },
    })
    const variables = { v2Context: { id: 'wksp_1', liveMode: 'FORCE_TEST' }, unused: 'x' }

    const { data } = await run(chain, twoRoutes, { fetch: server.fetch }, variables)

    // Entries are compared as a list because object equality would ignore key order. The third
    // field precedes the second, since it shares the default route with the first.
    expect(Object.entries(data as object).filter(([name]) => name !== '_extensions')).toEqual([
      ['first', 1],
      ['third', 3],
      ['second', 2],
    ])
    expect(server.sent.map(({ url }) => url)).toEqual([
      '/graphql?name=Both',
      '/graphql/multiregion?name=Both',
    ])
    // Only the root fields are divided. Both requests get the full variables, even $unused, and
    // the Name fragment, although the multi-region part doesn't use it.
    for (const { body } of server.sent) {
      expect(body.variables).toEqual(variables)
      expect(body.query).toContain('fragment Name on')
    }
    expect(server.sent[0]?.body.query).not.toContain('second')
    expect(server.sent[1]?.body.query).toMatch(/second/)
    expect(server.sent[1]?.body.query).not.toMatch(/first|third/)
  })

  it('adds the context headers after the operation’s existing headers', async () => {
    const server = serve({})
    const context = { fetch: server.fetch, headers: { 'x-request-source': 'home' } }
    await run(chain, oneRoute, context, {
      v2Context: { id: 'wksp_1', liveMode: 'FORCE_LIVE', apiKey: 'key' },
    })
    // An empty id must leave the id header out altogether, not send it with an empty value.
    await run(chain, oneRoute, context, { v2Context: { id: '' } })

    expect(server.sent[0]?.headers).toMatchObject({
      'x-request-source': 'home',
      'zorvak-context-id': 'wksp_1',
      'zorvak-context-livemode': 'FORCE_LIVE',
      'x-zorvak-graphql-operation': 'One',
    })
    // The revamped chain takes just id and liveMode from the context variable, so the key never
    // becomes a header there.
    expect(server.sent[0]?.headers['zorvak-context-api-key']).toBe(chain === 'classic' ? 'key' : undefined)
    expect(Object.keys(server.sent[1]?.headers ?? {})).not.toContain('zorvak-context-id')
  })

  it('aborts every request on unsubscribe', () => {
    const signals: AbortSignal[] = []
    const fetch = (_url: string, { signal }: { signal: AbortSignal }) => {
      signals.push(signal)
      // Never settles, so the requests are still in flight when the test unsubscribes.
      return new Promise(() => {})
    }
    ApolloLink.execute(
      chains[chain],
      { query: gql(twoRoutes), context: { fetch } },
      { client: {} as ApolloClient },
    )
      .subscribe({})
      .unsubscribe()
    // Two signals are expected, one per route. The test is synchronous, so both requests must have
    // started within subscribe.
    expect(signals.map(({ aborted }) => aborted)).toEqual([true, true])
  })
})

const refused = {
  status: 404,
  body: { error: { code: 'not_found' } },
  headers: { 'Request-Id': 'req_1' },
}

describe('a route that rejects the request', () => {
  it('fails the whole operation of the classic chain', async () => {
    const { fetch } = serve({ default: refused, multiregion: { body: { data: { second: 2 } } } })
    await expect(run('classic', twoRoutes, { fetch })).rejects.toMatchObject({
      name: 'ServerError',
      statusCode: 404,
    })
  })

  // The plain string body holds no error code, so the second case expects the fallback
  // client_side_error. Status and request id still come from the response.
  it.each([
    [refused, 'not_found'],
    [{ ...refused, body: 'no such page' }, 'client_side_error'],
  ])('is an error beside the data of the other routes in the revamped chain', async (answer, code) => {
    const { fetch } = serve({ default: answer, multiregion: { body: { data: { second: 2 } } } })
    const { data, errors } = await run('revamped', twoRoutes, { fetch })
    expect(data).toEqual({ second: 2 })
    expect(errors).toMatchObject([
      { extensions: { error: { code, status: 404 }, unstable_requestId: 'req_1' } },
    ])
  })

  it.each(chainNames)('keeps the reauth-handled mark in the %s chain', async (chain) => {
    const { fetch } = serve({ default: { ...refused, status: 401 } })
    // The mark sits on the Response object itself, so the links must carry over either the
    // response or the mark for isReauthHandled to find it.
    const handled = async (...request: Parameters<typeof fetch>) => markReauthHandled(await fetch(...request))
    // The classic chain rejects with the error while the revamped one resolves with it in errors,
    // so both outcomes are reduced to one value.
    const failure = await run(chain, oneRoute, { fetch: handled }).then(
      ({ errors }) => errors?.[0],
      (error: unknown) => error,
    )
    expect(isReauthHandled(failure)).toBe(true)
  })
})

it('a request that gets no response fails the revamped chain with a network error', async () => {
  const { fetch } = serve({ default: new TypeError('offline') })
  await expect(run('revamped', oneRoute, { fetch })).rejects.toMatchObject({
    name: 'DataNetworkError',
    message: 'offline',
    status: -1,
  })
})

describe('an error in a response with a successful status', () => {
  const error = { message: 'No', extensions: { error: { code: 'denied', source: 'server' }, traceId: 't' } }
  const answer = { body: { data: null, errors: [error] }, headers: { 'Request-Id': 'req_1' } }

  it('is filled in by the classic chain, with a non-enumerable request id', async () => {
    // The object from serve doubles as the context, since it has a fetch property.
    const { errors } = await run('classic', oneRoute, serve({ default: answer }))
    const extensions = errors?.[0]?.extensions
    expect(extensions).toMatchObject({ error: { code: 'denied', source: '<unknown>', status: 200 } })
    expect(extensions?.['unstable_requestId']).toBe('req_1')
    // Spreading copies only enumerable properties, so the id that was readable directly above is
    // absent from the copy.
    expect({ ...extensions }).not.toHaveProperty('unstable_requestId')
  })

  it('is filled in by the revamped chain, which reports the ids that the server left out', async () => {
    const warning = jest.fn()
    const observabilityFns = { errors: { warning }, analytics: { action: jest.fn() } }
    const bare = { body: { errors: [{ message: 'No' }] } }

    const full = await run('revamped', oneRoute, { ...serve({ default: answer }), observabilityFns })
    expect(full.errors?.[0]?.extensions).toEqual({
      actionId: null,
      traceId: 't',
      unstable_requestId: 'req_1',
      error: { code: 'denied', source: 'server', status: 200 },
    })
    const none = await run('revamped', oneRoute, { ...serve({ default: bare }), observabilityFns })
    expect(none.errors?.[0]?.extensions['error']).toEqual({ code: 'could_not_get_error_code', status: 200 })
    // The text after 'IDs: ' lists what was missing. The first answer lacked only actionId; the
    // second had neither extensions nor a Request-Id header, so all four are named.
    expect(warning.mock.calls.map(([message]: string[]) => message?.split('IDs: ')[1])).toEqual([
      'error.extensions.actionId',
      'error.extensions.actionId, error.extensions.traceId, error.extensions.error.code, requestId (from headers)',
    ])
  })
})

it.each([
  [{ id: 'acct' }, 'acct'],
  [{ id: 'acct', compartment_id: 'c' }, 'c'],
  [{ id: 'acct', compartmentId: '' }, ''],
])('records the compartment of %j', async (v2Context, compartment_id) => {
  const action = jest.fn()
  const context = { ...serve({}), observabilityFns: { analytics: { action } } }
  await run('classic', oneRoute, context, { v2Context })
  // Without a v2Context variable no event is recorded, so just the first run appears in the calls.
  await run('classic', oneRoute, context)
  expect(action.mock.calls).toEqual([
    ['v2_ltm_graphql', { operation_name: 'One', is_test_url: 'false', compartment_id }],
  ])
})
