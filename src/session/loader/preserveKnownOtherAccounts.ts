import type { SessionInfo } from '../records/SessionInfo'

/** Keeps the previously loaded account list, in its order, until the new one has fully arrived. */
export function preserveKnownOtherAccounts(next: SessionInfo, previous: SessionInfo | null): SessionInfo {
  if (!previous || previous.otherAccounts.length <= next.otherAccounts.length) return next
  const byToken = new Map(
    [...previous.otherAccounts, ...next.otherAccounts].map((entry) => [entry.token, entry]),
  )
  return { ...next, otherAccounts: [...byToken.values()] }
}
