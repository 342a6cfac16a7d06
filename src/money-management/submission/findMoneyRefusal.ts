import { ApolloError } from '@wisp/data'

/** Nothing moved, or it came back. With any other status, also one that the app does not know, the money may still move. */
const failedStatuses = ['failed', 'canceled', 'returned']

/**
 * The server can answer with a refund, payment or transfer that has already failed. Returns the refusal that this amounts
 * to. It gives no reason, so screens show their own text.
 */
export function findMoneyRefusal(status: string | null | undefined): ApolloError | undefined {
  if (!status || !failedStatuses.includes(status)) return undefined
  return new ApolloError({
    graphQLErrors: [{ message: '', extensions: { error: { code: status, status: 400 } } }],
  })
}
