import { createStore } from '@/storage/createStore'
import type { ParsedDeepLink } from './ParsedDeepLink'
import type { EmailVerification } from './verifyEmailFromDeepLink'

/**
 * The latest link, until it has been opened or refused. It outlives the screens, which every switch of account or mode
 * mounts anew.
 *
 * | state         | meaning                                                | next                                  |
 * | ------------- | ------------------------------------------------------ | ------------------------------------- |
 * | `waiting`     | opens once the user is signed in and not busy          | either state below, or gone           |
 * | `behind_flow` | came while a flow, say a payment, could not be left    | `waiting`, when that flow is closed   |
 * | `switching`   | its account or mode is being switched to               | `waiting`, or gone if that has failed |
 *
 * In every state, a newer link replaces it, and a sign-out or a failed switch drops it.
 */
export type PendingLink = {
  link: ParsedDeepLink
  state: 'waiting' | 'behind_flow' | 'switching'
  /** What must happen at most once, even if the link has to wait again half-way. */
  progress: { account?: true; mode?: true; verification?: Promise<EmailVerification> | undefined }
}

const pendingLink = createStore<PendingLink | null>(null)

export const usePendingLink = (): PendingLink | null => pendingLink.useSelector((pending) => pending)

export const getPersistedIntent = (): ParsedDeepLink | null => pendingLink.getState()?.link ?? null

export function dispatch({ link }: { type: 'DEEP_LINK_RECEIVED'; link: ParsedDeepLink }): void {
  pendingLink.set({ link, state: 'waiting', progress: {} })
}

export const clearPersistedIntent = (): void => pendingLink.set(null)

/** Does nothing if a newer link has arrived. */
export function moveLink({ link }: PendingLink, state: PendingLink['state']): void {
  const pending = pendingLink.getState()
  if (pending?.link === link) pendingLink.set({ ...pending, state })
}
