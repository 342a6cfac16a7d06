import type { ApolloClient } from '@apollo/client'
import { AppLogger } from '@/observability/AppLogger'

const resetTexts = [
  'Store reset while query was in flight',
  'not completed in link chain',
  'Invariant Violation',
]

/** Whether an operation failed only because the cache was cleared while it was in flight. */
export function isApolloStoreResetInFlightError(error: unknown): boolean {
  return error instanceof Error && resetTexts.some((text) => error.message.includes(text))
}

/** Clears the cached data of the current account and mode. Never rejects, so sign-outs and switches can continue. */
export async function safelyClearApolloStore(client: Pick<ApolloClient, 'clearStore'>): Promise<void> {
  try {
    await client.clearStore()
  } catch (error) {
    AppLogger.log(
      '[Apollo] clearStore rejected in-flight queries (expected during mode/account switch):',
      error,
    )
  }
}
