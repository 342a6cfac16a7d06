/*
 * Reads the session key from storage and, if there is one, loads the session and the account list,
 * sharing the progress through a context. Each stage merges its changes into one state object.
 * Consumers must look at the loading flags first, since `sessionInfo` is undefined both during a
 * load and after a failed one.
 */
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { fetchMobileOtherAccounts } from '@/session/records/fetchMobileOtherAccounts'
import fetchSessionInfo from '@/session/records/fetchSessionInfo'
import { listAccounts } from '@/session/records/parseSessionInfo'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState } from '@/storage/secureItems'
import { loadKelmorFetch } from '@/transport/http/loadKelmorFetch'
import { classifyExpectedTransportFailure } from '@/transport/http/transportFailures'

type WidgetSession = {
  isLoadingCredentials: boolean
  isLoggedIn: boolean
  isLoadingAccount: boolean
  /** The session may be fine, but nothing could be loaded. */
  isOffline?: boolean
  sessionInfo?: SessionInfo
}

const unloaded: WidgetSession = { isLoadingCredentials: true, isLoggedIn: false, isLoadingAccount: false }

/**
 * Without a provider above it, a consumer sees a load that never ends.
 */
const WidgetSessionContext = createContext(unloaded)

export const useWidgetSession = () => useContext(WidgetSessionContext)

/** Loads the stored session once. It never starts a reauthentication: a refused session counts as none. */
export function WidgetSessionProvider({ children }: { children: ReactNode }) {
  const [session, setSession] = useState(unloaded)
  useEffect(() => {
    let isMounted = true
    const change = (changes: Partial<WidgetSession>) => {
      if (isMounted) setSession((current) => ({ ...current, ...changes }))
    }
    const load = async () => {
      const isLoggedIn = Boolean(await getStorageState(SecureStorageKeys.sessionAPIKey))
      // One update for all three flags: if the credentials flag fell first, the content would take
      // it for a finished load without a session and cancel.
      change({ isLoadingCredentials: false, isLoggedIn, isLoadingAccount: isLoggedIn })
      if (isLoggedIn && isMounted) change({ sessionInfo: await fetchSession(), isLoadingAccount: false })
    }
    load().catch((error: unknown) => {
      AppLogger.error('[WidgetSessionProvider] Failed to load session', error)
      // A lost connection counts as offline. Any other error leaves this false, and the content
      // then asks the user to sign in.
      const isOffline = classifyExpectedTransportFailure(error) !== undefined
      change({ isLoadingCredentials: false, isLoadingAccount: false, isOffline })
    })
    return () => void (isMounted = false)
  }, [])
  return <WidgetSessionContext value={session}>{children}</WidgetSessionContext>
}

/** Waits for the other accounts too: the first step moves on by itself when it sees only one. */
async function fetchSession(): Promise<SessionInfo> {
  const fetch = await loadKelmorFetch()
  // A failed request for the other accounts counts as an empty list, while a failed session
  // request rejects the whole load.
  const [session, others] = await Promise.all([
    fetchSessionInfo(fetch, { skipOtherAccounts: true }),
    fetchMobileOtherAccounts(fetch).catch(() => []),
  ])
  // The account list sorts by nickname, so each account gets one: without a nickname, the display
  // name "Annex" is used, and without either, the token.
  const named = others.map((other) => ({
    ...other,
    nickname: other.nickname ?? other.display_name ?? other.token,
  }))
  return { ...session, otherAccounts: listAccounts(session.account, named) }
}
