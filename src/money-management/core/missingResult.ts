import { ApolloError } from '@wisp/data'
import type { MutationOutcome } from '@wisp/data/classic/operationTypes'

/** Whether a mutation was answered without its result. The data library's error for that has no cause. */
export const isMissingResult = ({ graphQLErrors, clientErrors, networkError }: ApolloError): boolean =>
  graphQLErrors.length === 0 && clientErrors.length === 0 && !networkError

/** Says in a missing result's error which operation it was. */
export function nameMissingResult<Data>(
  outcome: MutationOutcome<Data>,
  errorMessage: string,
): MutationOutcome<Data> {
  if (!outcome.error || !isMissingResult(outcome.error)) return outcome
  const error = new ApolloError({ errorMessage })
  return { data: outcome.data, error, errors: error }
}
