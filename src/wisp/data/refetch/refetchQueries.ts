import type { ApolloClient, DocumentNode } from '@apollo/client'
import type { RefetchEntry } from '../classic/operationTypes'
import type { ResultStore } from '../revamped/client/ResultStore'

type Clients = { client: ApolloClient; resultStore: ResultStore | undefined }

/**
 * Runs every mounted query of these documents again, but for skipped ones. Settles when all have, whatever their
 * outcome: a change has not failed because a list could not be read after it.
 */
export async function refetchQueries(
  { client, resultStore }: Clients,
  entries: readonly RefetchEntry[],
  context: object = {},
): Promise<void> {
  // By the document itself, since operations of several features share names.
  const mounted = [...client.getObservableQueries('active')].filter(
    ({ options, queryName = '' }) => entries.includes(options.query) || entries.includes(queryName),
  )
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
