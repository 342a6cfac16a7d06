import type { ApolloClient, DocumentNode, ObservableQuery } from '@apollo/client'
import type { RefetchEntry } from '../classic/operationTypes'

/** Mounted queries of a document. By the document itself, since operations of several features share names. */
export function findActiveQueries(
  client: ApolloClient,
  documents: readonly DocumentNode[],
): ObservableQuery[] {
  return [...client.getObservableQueries('active')].filter(({ options }) => documents.includes(options.query))
}

export const isDocument = (entry: RefetchEntry): entry is DocumentNode =>
  typeof entry === 'object' && 'kind' in entry

/** What is mounted of a mutation's refetch list: the client complains of the rest. */
export function onlyActive(client: ApolloClient, entries: readonly RefetchEntry[]): RefetchEntry[] {
  const active = new Set(
    findActiveQueries(client, entries.filter(isDocument)).map((query) => query.options.query),
  )
  return entries.filter((entry) => !isDocument(entry) || active.has(entry))
}
