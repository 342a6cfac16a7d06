import type { DocumentNode } from '@apollo/client'
import { numberOf } from '../../client/links/operationKey'
import type { ObservableFragment } from '../client/ObservableFragment'
import type { ResultStore } from '../client/ResultStore'
import { stringifyGraphQlVars } from '../stringifyGraphQlVars'
import { includeVariableOf } from './prefixes'
import type { RootQueryParams, SubQueryGroup } from './rootQueryTypes'

export type RootQueryFetchParams = {
  /** Identical requests have the same key. */
  fetchDedupKey: string
  variablesWithIncludes: Record<string, unknown>
  subQueriesWithIncludeTrue: readonly SubQueryGroup[]
}

type Wanted = RootQueryParams & {
  transformedQuery: DocumentNode
  resultStore: ResultStore
  /** If not empty, exactly these fragments are requested, even if they are fresh. */
  forcedFetchFragments: readonly ObservableFragment[]
}

/** Selects the parts of a root query to request: the forced ones, or else those that are not fresh. */
export function buildRootQueryFetchParams(wanted: Wanted): RootQueryFetchParams {
  const { transformedQuery, dedupedSubQueryGroups: groups, forcedFetchFragments } = wanted
  const isWanted = ({ subQuery, variables, observableFragment }: SubQueryGroup) =>
    forcedFetchFragments.length > 0
      ? forcedFetchFragments.includes(observableFragment)
      : !wanted.resultStore.isFresh(subQuery, variables)
  const subQueriesWithIncludeTrue = groups.filter(isWanted)
  const includes = groups.map((group) => [
    includeVariableOf(group.prefix),
    subQueriesWithIncludeTrue.includes(group),
  ])
  const variablesWithIncludes = { ...wanted.variables, ...(Object.fromEntries(includes) as object) }
  const fetchDedupKey = `${numberOf(transformedQuery)}:${stringifyGraphQlVars(variablesWithIncludes)}`
  return { fetchDedupKey, variablesWithIncludes, subQueriesWithIncludeTrue }
}
