import { ApolloLink, Observable } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { getOperationContext } from '../../operationContext'
import { DataResetError } from '../dataErrors'
import type { DataResets } from '../dataResets'
import { LateAnswer } from '../LateAnswer'
import { setQuietTimeout } from '../setQuietTimeout'

/**
 * Ensures that no response requested before a reset is cached after it. On a reset, a mounted screen's query restarts,
 * any other query fails, and a mutation still returns its result to the caller.
 */
export function createResetLink(resets: DataResets): ApolloLink {
  return new ApolloLink((operation, forward) =>
    operation.operationType === OperationTypeNode.MUTATION
      ? watchMutation(operation, forward, resets)
      : watchRead(operation, forward, resets),
  )
}

type Link = (
  operation: ApolloLink.Operation,
  forward: ApolloLink.ForwardFunction,
  resets: DataResets,
) => Observable<ApolloLink.Result>

const watchRead: Link = (operation, forward, resets) =>
  new Observable((observer) => {
    const begin = () =>
      forward(operation).subscribe({
        next: (result) => observer.next(result),
        error: (error) => observer.error(error),
        complete: () => observer.complete(),
      })
    let subscription = begin()
    let stopWaiting = () => {}
    const stopListening = resets.onReset(() => {
      subscription.unsubscribe()
      stopWaiting()
      const { isWanted } = getOperationContext(operation)
      const fail = () => observer.error(new DataResetError())
      if (!isWanted) return fail()
      // Wait a tick so that the old account's screens unmount first, or their responses would pass for the new one's.
      stopWaiting = setQuietTimeout(() => (isWanted.current ? (subscription = begin()) : fail()), 0)
    })
    return () => {
      stopListening()
      stopWaiting()
      subscription.unsubscribe()
    }
  })

const watchMutation: Link = (operation, forward, resets) =>
  new Observable((observer) => {
    const { epoch } = resets
    return forward(operation).subscribe({
      next: (result) => {
        if (epoch === resets.epoch) observer.next(result)
        else observer.error(new LateAnswer(result))
      },
      error: (error) => observer.error(error),
      complete: () => observer.complete(),
    })
  })
