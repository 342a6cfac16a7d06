/*
 * Ends a link chain by splitting each operation by route, sending every part through its own HTTP
 * link and joining the outcomes into one result. Route links are cached per fetch function, while
 * each part gets an operation of its own. The responses are stored on the original operation's
 * context as `responses`, in the order of the parts, before the merged result is emitted.
 */
import { ApolloLink } from '@apollo/client'
import { createOperation } from '@apollo/client/link/utils'
import { type FetchFunction, GraphQlError } from '@wisp/data'
import type { GraphQLFormattedError } from 'graphql'
import { networkFetch } from '@/platform/network'
import { defaultIfEmpty, defer, forkJoin, map, type Observable, of, throwError } from 'rxjs'
import type { RouteLinkFactory } from './createHttpLink'
import { type RoutePart, splitOperationByRoute } from './splitOperationByRoute'
import { wrapFetchWithErrors } from './wrapFetchWithErrors'

type Answer = { data?: Record<string, unknown> | null; errors?: readonly GraphQLFormattedError[] }
type Outcome = Answer & { response: Response | undefined }

/**
 * Stands in for a part whose stream completes empty. Without it, `forkJoin` would complete without
 * emitting and the other parts' data would be lost.
 */
const noAnswer: Answer = {
  data: null,
  errors: [new GraphQlError('Subscription completed with no value')],
}

/** Sends the parts of an operation to their backend routes in parallel and merges the results. */
export function createTerminatingLink(createRouteLink: RouteLinkFactory, basePath: string): ApolloLink {
  // Keyed by the fetch function because a link is bound to the one it was created with. The weak
  // keys let the links go when their fetch is no longer used.
  const linksOf = new WeakMap<FetchFunction, Map<string, ApolloLink>>()

  function linkFor(fetch: FetchFunction, route: string): ApolloLink {
    const links = linksOf.get(fetch) ?? new Map<string, ApolloLink>()
    const link = links.get(route) ?? createRouteLink(basePath, wrapFetchWithErrors(fetch), route)
    linksOf.set(fetch, links.set(route, link))
    return link
  }

  function send(operation: ApolloLink.Operation, { route, query }: RoutePart): Observable<Outcome> {
    const { variables, extensions, client } = operation
    const context = operation.getContext()
    // A separate operation per part keeps the parts' `response` entries apart, so each can be read
    // back below.
    const part = createOperation({ query, variables, extensions, context }, { client })
    // The fallback fetch sends no credentials. In the app, the context always provides one that does.
    const fetch = (context['fetch'] as FetchFunction | undefined) ?? networkFetch
    const answers = linkFor(fetch, route).request(part, () => noStream())
    return (answers ?? noStream()).pipe(
      map(({ data, errors }): Answer => ({ data, errors })),
      defaultIfEmpty(noAnswer),
      map((answer) => ({ ...answer, response: part.getContext()['response'] as Response | undefined })),
    )
  }

  // `defer` splits the query on subscription and turns an exception from the split into an error
  // of the stream.
  return new ApolloLink((operation) =>
    defer(() => {
      const parts = splitOperationByRoute(operation.query)
      // `forkJoin` of an empty list emits nothing, so an operation without parts needs this empty
      // list to get the result `{ data: {} }`.
      if (parts.length === 0) return of([])
      return forkJoin(parts.map((part) => send(operation, part)))
    }).pipe(
      map((outcomes: Outcome[]) => {
        operation.setContext({ responses: outcomes.map(({ response }) => response) })
        return merge(outcomes)
      }),
    ),
  )
}

const noStream = () => throwError(() => new Error('The HTTP link returned no result stream'))

/** Merges in route order, regardless of which response arrived first. */
function merge(outcomes: Outcome[]): ApolloLink.Result {
  // Null data is skipped: `{ a: 1 }` and null merge to `{ a: 1 }`, and null from every part gives
  // `{}`. If two parts return the same key, the later part wins.
  const data = Object.assign({}, ...outcomes.map((outcome) => outcome.data)) as Record<string, unknown>
  const errors = outcomes.flatMap((outcome) => outcome.errors ?? [])
  return errors.length > 0 ? { data, errors } : { data }
}
