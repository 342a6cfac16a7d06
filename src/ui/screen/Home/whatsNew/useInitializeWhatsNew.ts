import { useEffect } from 'react'
import { useSessionData } from '@/session/records/useSession'
import { reportQueryError } from '@/transport/errors/reportQueryError'
import { loadWhatsNew } from './loadWhatsNew'
import useWhatsNewQuery from './useWhatsNewQuery'
import { resetWhatsNew } from './whatsNewStore'

export const WHATS_NEW_BETA_HEADERS = { tillbook_mobile_whats_new_beta: 'v1' }

/** Keeps What’s New up to date while a user is signed in. */
export function useInitializeWhatsNew(): void {
  const hasSession = useSessionData().sessionInfo !== null
  const { data, error, loading } = useWhatsNewQuery({
    variables: { input: {}, v1Context: { betaHeaders: WHATS_NEW_BETA_HEADERS } },
    skip: !hasSession,
    component: 'useInitializeWhatsNew',
  })
  const content = data?.v1TillbookMobileUiWhatsNew?.content
  const hasFailed = error !== undefined

  useEffect(() => {
    if (error) reportQueryError('[WhatsNew] Failed to fetch content', error)
  }, [error])

  useEffect(() => {
    if (!hasSession) resetWhatsNew()
    // A failure must not be loaded as empty content: a new device would then treat all later content as new.
    else if (!loading && !hasFailed) void loadWhatsNew(content)
  }, [hasSession, loading, hasFailed, content])
}
