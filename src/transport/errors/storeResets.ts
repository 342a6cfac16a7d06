import type { ApolloClient } from '@apollo/client'
import { AppLogger } from '@/observability/AppLogger'

const resetTexts = [
  'Store reset while query was in flight',
  'not completed in link chain',
  'Invariant Violation',
]

/** Whether an operation failed only because the caches were emptied under it. */
export function isApolloStoreResetInFlightError(error: unknown): boolean {
  return error instanceof Error && resetTexts.some((text) => error.message.includes(text))
}

/** Forgets everything that was read for an account or a mode. Never fails: sign-outs and switches go on. */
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
