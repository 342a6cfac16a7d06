import type { ApolloClient, DocumentNode } from '@apollo/client'
import type { RefetchEntry } from '../classic/operationTypes'
import { failedQueries } from '../classic/screenQueries'
import type { ResultStore } from '../revamped/client/ResultStore'

type Clients = { client: ApolloClient; resultStore: ResultStore | undefined }

/**
 * Refetches every mounted, non-skipped query of these documents, and those that have only an error. Resolves when all
 * have settled and never rejects: a failed refetch must not fail the mutation before it.
 */
export async function refetchQueries(
  { client, resultStore }: Clients,
  entries: readonly RefetchEntry[],
  context: object = {},
): Promise<void> {
  // Match by document identity, since operation names are not unique across features.
  const mounted = [...client.getObservableQueries('active')].filter(
    ({ options, queryName = '' }) => entries.includes(options.query) || entries.includes(queryName),
  )
  failedQueries.renew()
  await Promise.allSettled([
    ...mounted.map((query) => query.refetch()),
    ...entries
      .filter(isRequest)
      .map((request) => client.query({ ...request, context: { ...context }, fetchPolicy: 'network-only' })),
    resultStore?.refetch(entries.filter(isDocument)),
  ])
}

const isDocument = (entry: RefetchEntry): entry is DocumentNode =>
  typeof entry === 'object' && 'kind' in entry

const isRequest = (entry: RefetchEntry) => typeof entry === 'object' && 'query' in entry
