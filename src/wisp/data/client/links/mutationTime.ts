import { ApolloLink } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { finalize } from 'rxjs'

let lastEnd = Number.NEGATIVE_INFINITY
const listeners = new Set<() => void>()

const recordEnd = () => {
  lastEnd = Date.now()
}

/** When a mutation last ended, in ms. A failed one counts too: the server may have made the change. */
export const getLastMutationTime = () => lastEnd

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
