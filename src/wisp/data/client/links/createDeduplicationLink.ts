import { ApolloLink, type Observable } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { finalize, shareReplay, tap } from 'rxjs'
import type { DataResets } from '../dataResets'
import { getOperationKey } from './operationKey'

/** Lets equal reads share one request. */
export function createDeduplicationLink(resets: DataResets): ApolloLink {
  const inFlight = new Map<string, Observable<ApolloLink.Result>>()
  return new ApolloLink((operation, forward) => {
    if (operation.operationType === OperationTypeNode.MUTATION) {
      // A read that begins after a change must not join one that was asked before it. A change whose answer was lost
      // may have taken effect too.
      const forget = () => inFlight.clear()
      return forward(operation).pipe(tap({ next: forget, error: forget }))
    }
    const key = getOperationKey(operation, resets)
    const running = inFlight.get(key)
    if (running) {
      operation.setContext({ isDeduplicated: true })
      return running
    }
    const request = forward(operation).pipe(
      finalize(() => {
        if (inFlight.get(key) === request) inFlight.delete(key)
      }),
      shareReplay({ bufferSize: 1, refCount: true }),
    )
    inFlight.set(key, request)
    return request
  })
}
