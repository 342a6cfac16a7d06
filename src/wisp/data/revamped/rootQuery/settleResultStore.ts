import type { ResultStore } from '../client/ResultStore'
import type { Answer } from '../client/StoredResult'
import { toClientErrors } from '../operationErrors'
import { parseAndGroupResults } from './parseAndGroupResults'
import type { SubQueryGroup } from './rootQueryTypes'

export const isAnswered = ({ errors }: Answer) =>
  !errors || errors.networkErrors.length + errors.clientErrors.length === 0

/** Gives each part of a root query its share of the answer, so that no reader waits on. */
export function settleResultStore(
  result: Answer,
  resultStore: ResultStore,
  groups: readonly SubQueryGroup[],
): void {
  const shares = isAnswered(result) ? parseAndGroupResults(result) : []
  // A refusal that names no field concerns all that got nothing.
  const others: Answer = result.errors
    ? { data: null, errors: result.errors }
    : { data: null, errors: toClientErrors(new Error('The answer lacks this part')) }
  for (const { prefix, subQuery, variables } of groups) {
    const { data, errors } = shares.find((share) => share.prefix === prefix) ?? others
    resultStore.setFetchingResults(subQuery, variables, { data, errors })
  }
}
