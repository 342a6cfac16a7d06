import { useMemo } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { getAccountUnverifiedToken } from '@/transport/tokens/tokenFactories'
import { useCurrentSession } from './CurrentSessionProvider'
import { useSessionLoading } from './useSession'

/** The current account's id at the gateway. */
export function useAccountId(): string {
  const { account } = useCurrentSession()
  if (account.workspace_id) return account.workspace_id
  AppLogger.warn(
    'Account workspace_id is missing. Falling back to using account token. This may result in unexpected behavior.',
  )
  return account.token
}

/** A token with unverified permissions, for prefetching data ahead of its screen. */
export function useAccountUnverifiedToken() {
  const accountId = useAccountId()
  const liveMode = useSessionLoading().testMode ? 'FORCE_TEST' : 'FORCE_LIVE'
  // Memoized: a new token restarts the queries.
  return useMemo(() => getAccountUnverifiedToken(accountId, liveMode), [accountId, liveMode])
}
