import type { ResultStore } from '../client/ResultStore'
import type { Answer } from '../client/StoredResult'
import { toClientErrors } from '../operationErrors'
import { parseAndGroupResults } from './parseAndGroupResults'
import type { SubQueryGroup } from './rootQueryTypes'

export const isAnswered = ({ errors }: Answer) =>
  !errors || errors.networkErrors.length + errors.clientErrors.length === 0

/** Settles every part of a root query with its share of the response, so that no reader stays suspended. */
export function settleResultStore(
  result: Answer,
  resultStore: ResultStore,
  groups: readonly SubQueryGroup[],
): void {
  const shares = isAnswered(result) ? parseAndGroupResults(result) : []
  // Parts that are missing from the response get the whole response's errors.
  const others: Answer = result.errors
    ? { data: null, errors: result.errors }
    : { data: null, errors: toClientErrors(new Error('The answer lacks this part')) }
  for (const { prefix, subQuery, variables } of groups) {
    const { data, errors } = shares.find((share) => share.prefix === prefix) ?? others
    resultStore.setFetchingResults(subQuery, variables, { data, errors })
  }
}
