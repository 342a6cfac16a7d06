import { toApolloError } from '../errors'
import type { OperationOutcome } from './operationTypes'

type ClientResult<Data> = { data?: Data; error?: unknown }

export function toOutcome<Data>({ data, error }: ClientResult<Data>): OperationOutcome<Data> {
  if (!error) return { data }
  const failure = toApolloError(error)
  return { data, error: failure, errors: failure.graphQLErrors }
}

/** Converts the result and error to this library's types. Ignoring the promise causes no unhandled rejection. */
export function withOutcome<Data>(promise: Promise<ClientResult<Data>>): Promise<OperationOutcome<Data>> {
  const outcome = promise.then(toOutcome<Data>, (error: unknown) => {
    throw toApolloError(error)
  })
  outcome.catch(() => {})
  return outcome
}
