import type { ApolloCache, TypePolicies } from '@apollo/client'
import { cacheSizes } from '@apollo/client/utilities'
import { DataCache } from './DataCache'
import type { SchemaConfig } from './DataConfig'
import { mergeListBy } from './mergeListBy'

type Types = Pick<SchemaConfig, 'possibleTypes' | 'anonymousTypes' | 'listKeys'>

// What was read of each object is kept, also after the object is gone, at almost 1 KB each. The defaults are five times
// these: too much for a phone. A visit to every feature reads some 4,000 objects.
cacheSizes['inMemoryCache.executeSelectionSet'] = 10_000
cacheSizes['inMemoryCache.executeSubSelectedArray'] = 2_000

/** One cache for all schemas. Objects with an id are normalized; the others are merged in place in their parent. */
export function createCache(schemas: Record<string, Types>): ApolloCache {
  const all = Object.values(schemas)
  const typePolicies: TypePolicies = {}
  for (const name of all.flatMap((schema) => schema.anonymousTypes)) {
    typePolicies[name] = { keyFields: false, merge: true }
  }
  for (const [name, lists] of all.flatMap((schema) => Object.entries(schema.listKeys ?? {}))) {
    const fields = Object.entries(lists).map(([list, key]) => [list, { merge: mergeListBy(key) }])
    typePolicies[name] = { ...typePolicies[name], fields: Object.fromEntries(fields) }
  }
  return new DataCache({
    possibleTypes: Object.assign({}, ...all.map((schema) => schema.possibleTypes)),
    typePolicies,
  })
}
