import { ApolloLink } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { finalize } from 'rxjs'
import { isWithin } from '@/utils/isWithin'
import { toApolloError } from '../../errors'
import { getOperationContext } from '../../operationContext'
import { DataResetError } from '../dataErrors'

// A count, not a time: the phone's clock can be set back.
let changeCount = 0
let lastChangeAt = Number.NEGATIVE_INFINITY
const listeners = new Set<() => void>()

const recordChange = () => {
  changeCount++
  lastChangeAt = Date.now()
}

/** How many mutations have ended. A failed one counts too: the server may have made the change. */
export const getChangeCount = () => changeCount

/** Lists on the server lag: one that is read within this many ms after a change may still lack the new row. */
export const listLag = 4000

export const hasJustChanged = () => isWithin(lastChangeAt, listLag)

/**
 * Runs the read again whenever a change has overtaken it, which makes its response stale. Rejects if the last read fails,
 * unless the caches were reset: they belong to the next account, whose data the response would pass for.
 */
export async function readUntilCurrent(
  read: (isOvertaken: () => boolean) => Promise<unknown>,
): Promise<void> {
  const count = changeCount
  const isOvertaken = () => changeCount !== count
  const error: unknown = await read(isOvertaken).then(
    () => undefined,
    (thrown: unknown) => thrown,
  )
  if (error !== undefined && toApolloError(error).networkError instanceof DataResetError) return
  if (isOvertaken()) await readUntilCurrent(read)
  else if (error !== undefined) throw error
}

export function createChangeLink(): ApolloLink {
  return new ApolloLink((operation, forward) =>
    operation.operationType === OperationTypeNode.MUTATION && !getOperationContext(operation).changesNothing
      ? forward(operation).pipe(finalize(recordChange))
      : forward(operation),
  )
}

/** Records a change that affects other screens too, also one made without this library, and tells those in view. */
export function announceChange(): void {
  recordChange()
  listeners.forEach((listener) => listener())
}

/** Returns a function that unsubscribes. */
export function onChangeAnnounced(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
