import { ApolloLink } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { finalize } from 'rxjs'
import { toApolloError } from '../../errors'
import { DataResetError } from '../dataErrors'

let lastEnd = Number.NEGATIVE_INFINITY
const listeners = new Set<() => void>()

const recordEnd = () => {
  lastEnd = Date.now()
}

/** When a mutation last ended, in ms. A failed one counts too: the server may have made the change. */
export const getLastMutationTime = () => lastEnd

/**
 * Runs the read again whenever a change has overtaken it, which makes its response stale. A failure ends quietly. So does
 * a reset of the caches: they belong to the next account, whose data the response would pass for.
 */
export async function readUntilCurrent(
  read: (isOvertaken: () => boolean) => Promise<unknown>,
): Promise<void> {
  const startedAt = Date.now()
  const isOvertaken = () => lastEnd > startedAt
  const error: unknown = await read(isOvertaken).then(
    () => undefined,
    (thrown: unknown) => thrown,
  )
  const isReset = error !== undefined && toApolloError(error).networkError instanceof DataResetError
  if (isOvertaken() && !isReset) await readUntilCurrent(read)
}

export function createMutationTimeLink(): ApolloLink {
  return new ApolloLink((operation, forward) =>
    operation.operationType === OperationTypeNode.MUTATION
      ? forward(operation).pipe(finalize(recordEnd))
      : forward(operation),
  )
}

/** Records a change that affects other screens too, also one made without this library, and tells those in view. */
export function announceChange(): void {
  recordEnd()
  listeners.forEach((listener) => listener())
}

/** Returns a function that unsubscribes. */
export function onChangeAnnounced(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
