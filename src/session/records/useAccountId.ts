import { useMemo } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { getAccountUnverifiedToken } from '@/transport/tokens/tokenFactories'
import { useCurrentSession } from './CurrentSessionProvider'
import { useSessionLoading } from './useSession'

/** The id under which the gateway knows the current business. */
export function useAccountId(): string {
  const { account } = useCurrentSession()
  if (account.workspace_id) return account.workspace_id
  AppLogger.warn(
    'Account workspace_id is missing. Falling back to using account token. This may result in unexpected behavior.',
  )
  return account.token
}

/** A token whose rights nobody has checked yet, for data that is loaded ahead of its screen. */
export function useAccountUnverifiedToken() {
  const accountId = useAccountId()
  const liveMode = useSessionLoading().testMode ? 'FORCE_TEST' : 'FORCE_LIVE'
  // Loads begin again when the token changes.
  return useMemo(() => getAccountUnverifiedToken(accountId, liveMode), [accountId, liveMode])
}
