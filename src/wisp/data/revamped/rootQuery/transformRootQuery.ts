/*
 * Turns the parts of a composition into one query document, plus the keys and groups that requests
 * and readers use. Parts are first deduplicated by document and variables, then joined into a
 * document that is cached for the whole module. Variable values stay out of that document, so a
 * composition run with other values can reuse it.
 */
import type { DocumentNode } from '@apollo/client'
import { Kind } from 'graphql'
import { numberOf } from '../../client/links/operationKey'
import type { ObservableStore } from '../client/ObservableStore'
import { stringifyGraphQlVars } from '../stringifyGraphQlVars'
import { joinSubQueries } from './joinSubQueries'
import type { RootQueryOptions, RootQueryParams, SubQueryGroup } from './rootQueryTypes'

export type TransformedRootQuery = RootQueryParams & { transformedQuery: DocumentNode; operationName: string }

/** Builds the single query for a composition. Parts with the same document and variables are deduplicated. */
export function transformRootQuery(
  document: DocumentNode,
  { parts, variables }: RootQueryOptions,
  store: ObservableStore,
): TransformedRootQuery {
  const groups = new Map<string, SubQueryGroup>()
  for (const { prefix, query: subQuery, variables: own } of parts) {
    const key = `${numberOf(subQuery)}:${stringifyGraphQlVars(own)}`
    // The first part's prefix stands for its duplicates too. The same document with limit 1 and
    // with limit 2 makes two groups.
    if (groups.has(key)) continue
    groups.set(key, {
      prefix,
      subQuery,
      variables: own,
      get observableFragment() {
        return store.getFragment(subQuery, own)
      },
    })
  }
  const dedupedSubQueryGroups = [...groups.values()]
  const operationName = `${nameOf(document)}Query`
  return {
    transformedQuery: joinOnce(operationName, dedupedSubQueryGroups),
    operationName,
    compositionKey: `${numberOf(document)}:${stringifyGraphQlVars(variables)}`,
    variables,
    dedupedSubQueryGroups,
  }
}

const joined = new Map<string, DocumentNode>()

/** Memoized so that equal parts give the same document object, which is used as a key. */
function joinOnce(operationName: string, groups: readonly SubQueryGroup[]): DocumentNode {
  // Operation FeedQuery with parts a and b, numbered 3 and 7, gives the key FeedQuery,a:3,b:7.
  // Prefixes belong in it because they are written into the document.
  const layout = groups.map(({ prefix, subQuery }) => `${prefix}:${numberOf(subQuery)}`)
  const key = [operationName, ...layout].join()
  const parts = groups.map(({ prefix, subQuery }) => ({ prefix, query: subQuery }))
  const document = joined.get(key) ?? joinSubQueries(operationName, parts)
  joined.set(key, document)
  return document
}

/**
 * Looks only at the first definition; if that is no fragment, the operation is named just Query.
 */
function nameOf({ definitions: [composition] }: DocumentNode): string {
  return composition?.kind === Kind.FRAGMENT_DEFINITION ? composition.name.value : ''
}
