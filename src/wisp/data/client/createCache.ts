import type { ApolloCache, TypePolicies } from '@apollo/client'
import { DataCache } from './DataCache'
import type { SchemaConfig } from './DataConfig'
import { mergeListBy } from './mergeListBy'

type Types = Pick<SchemaConfig, 'possibleTypes' | 'anonymousTypes' | 'listKeys'>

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
