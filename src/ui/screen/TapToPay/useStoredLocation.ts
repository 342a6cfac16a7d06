/*
 * Reads the account's location from storage and keeps it in state with the scope key it was read
 * for. A result with another key counts as unread, so after a switch of account or mode the hook
 * gives undefined, not the previous location.
 */
import { useEffect, useState } from 'react'
import { useSession } from '@/session/records/useSession'
import { getScopeKey } from './reader/locationRules'
import { getStoredLocation, type StoredLocation } from './reader/storedLocation'

/** The current account's place for reading cards: undefined while it is being read, null without one. */
export function useStoredLocation(): [
  StoredLocation | null | undefined,
  (location: StoredLocation | null) => void,
] {
  const { sessionInfo, testMode } = useSession()
  const accountToken = sessionInfo?.account.token
  const scopeKey = getScopeKey(accountToken ?? '', testMode)
  const [read, setRead] = useState<{ scopeKey: string; location: StoredLocation | null }>()

  useEffect(() => {
    if (!accountToken) return
    let isCurrent = true
    void getStoredLocation(accountToken, testMode).then((location) => {
      // A read that ends after the switch is dropped.
      if (isCurrent) setRead({ scopeKey, location })
    })
    return () => {
      isCurrent = false
    }
  }, [accountToken, testMode, scopeKey])

  const location = read?.scopeKey === scopeKey ? read.location : undefined
  // The setter changes this state only.
  return [accountToken ? location : null, (changed) => setRead({ scopeKey, location: changed })]
}
