import type { DocumentNode } from '@apollo/client'
import { numberOf } from '../../client/links/operationKey'
import type { ObservableFragment } from '../client/ObservableFragment'
import type { ResultStore } from '../client/ResultStore'
import { stringifyGraphQlVars } from '../stringifyGraphQlVars'
import { includeVariableOf } from './prefixes'
import type { RootQueryParams, SubQueryGroup } from './rootQueryTypes'

export type RootQueryFetchParams = {
  /** Equal for equal requests. */
  fetchDedupKey: string
  variablesWithIncludes: Record<string, unknown>
  subQueriesWithIncludeTrue: readonly SubQueryGroup[]
}

type Wanted = RootQueryParams & {
  transformedQuery: DocumentNode
  resultStore: ResultStore
  /** Asked for whatever is known of them. */
  forcedFetchFragments: readonly ObservableFragment[]
}

/** Which parts of a root query to ask for now: those that nobody has read lately. */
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
