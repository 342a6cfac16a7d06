/*
 * Fails an operation with a network error if no first result arrives within the limit.
 */
import { ApolloLink, Observable } from '@apollo/client'
import { unstable_DataNetworkError } from '../../errors'
import { setQuietTimeout } from '../setQuietTimeout'

// Long, because a request waits while the user reauthenticates. It only ends requests that would hang forever.
const LIMIT_MS = 10 * 60_000

export function createTimeoutLink(limit = LIMIT_MS): ApolloLink {
  return new ApolloLink(
    (operation, forward) =>
      new Observable((observer) => {
        // Set before forwarding, because a link may answer synchronously and `next` needs `stop`
        // by then.
        const stop = setQuietTimeout(() => {
          const message = `No answer to ${operation.operationName} in time`
          observer.error(new unstable_DataNetworkError(message, -1, null))
        }, limit)
        const subscription = forward(operation).subscribe({
          next: (result) => {
            // Only the wait for the first result is limited; later results may take any time.
            stop()
            observer.next(result)
          },
          error: (error) => observer.error(error),
          complete: () => observer.complete(),
        })
        // Runs after an error or completion too, which clears the timer. When the timer itself
        // fires, this cancels the request that is still pending.
        return () => {
          stop()
          subscription.unsubscribe()
        }
      }),
  )
}
