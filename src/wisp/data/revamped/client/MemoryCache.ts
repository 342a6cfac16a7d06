import type { ApolloCache, DocumentNode } from '@apollo/client'
import { isPrivateDocument } from '../../readDocument'

type Variables = Record<string, unknown> | undefined

/** The Suspense hooks' view of the client's cache. Private operations are never cached. */
export class MemoryCache {
  constructor(private readonly cache: ApolloCache) {}

  /** What the cache has for an operation, or null when a field is missing. */
  read(document: DocumentNode, variables: Variables): object | null {
    if (isPrivateDocument(document)) return null
    const { complete, result } = this.cache.diff<object>({ query: document, variables, optimistic: true })
    return complete ? (result as object) : null
  }

  /** Writes a response and returns it as read back from the cache. */
  write(document: DocumentNode, variables: Variables, data: object): object {
    if (isPrivateDocument(document)) return data
    this.cache.write({ dataId: 'ROOT_QUERY', query: document, variables, result: data })
    return this.read(document, variables) ?? data
  }

  /** Caches the records in a mutation's response, but not the mutation's root fields. */
  writeMutation(document: DocumentNode, variables: Variables, data: object): void {
    if (isPrivateDocument(document)) return
    const dataId = 'ROOT_MUTATION'
    this.cache.batch({
      update: (cache) => {
        cache.write({ dataId, query: document, variables, result: data })
        cache.modify({
          id: dataId,
          fields: (value, { fieldName, DELETE }) => (fieldName === '__typename' ? value : DELETE),
        })
      },
    })
  }

  /** Calls `onChange` whenever a cache write changes the result, as long as it is complete. */
  watch(document: DocumentNode, variables: Variables, onChange: (data: object) => void): () => void {
    if (isPrivateDocument(document)) return () => {}
    return this.cache.watch<object>({
      query: document,
      variables,
      optimistic: true,
      returnPartialData: true,
      callback: ({ complete, result }) => {
        if (complete) onChange(result as object)
      },
    })
  }
}
