import { ApolloLink, Observable } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { getOperationContext } from '../../operationContext'
import { DataResetError } from '../dataErrors'
import type { DataResets } from '../dataResets'
import { LateAnswer } from '../LateAnswer'
import { setQuietTimeout } from '../setQuietTimeout'

/**
 * Stands before all other links and sees to it that no answer asked for before a reset is stored after it. A mounted
 * screen's read starts again, any other read fails, and a change still tells its caller what came of it.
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
      // The screens of a business that was left go first: their answers would be taken for the next one's.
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
