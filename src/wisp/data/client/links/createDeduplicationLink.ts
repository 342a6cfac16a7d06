import { ApolloLink, type Observable } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { finalize, shareReplay, tap } from 'rxjs'
import type { DataResets } from '../dataResets'
import { getChangeCount } from './changes'
import { getOperationKey } from './operationKey'

/** Lets identical in-flight queries share one request. */
export function createDeduplicationLink(resets: DataResets): ApolloLink {
  const inFlight = new Map<string, Observable<ApolloLink.Result>>()
  return new ApolloLink((operation, forward) => {
    if (operation.operationType === OperationTypeNode.MUTATION) {
      // A query that starts after a mutation must not join one sent before it. This also applies if the mutation's
      // response was lost, since it may still have taken effect.
      const forget = () => inFlight.clear()
      return forward(operation).pipe(tap({ next: forget, error: forget }))
    }
    // With the number of changes, for one that was made without this client.
    const key = `${getChangeCount()}:${getOperationKey(operation, resets)}`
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
