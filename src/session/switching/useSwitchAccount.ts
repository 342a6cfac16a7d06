import { useInsertionEffect, useRef, useState } from 'react'
import type { AccountListEntry } from '../records/SessionInfo'
import { switchAccount, type SwitchAccountOptions, type SwitchNeeds } from './switchAccount'

/** `switchAccount` for the current session, with what screens show of it. */
export function useSwitchAccount(needs: SwitchNeeds) {
  const [switchingTo, setSwitchingTo] = useState<{ target: AccountListEntry | null } | null>(null)
  const latest = useRef(needs)
  useInsertionEffect(() => {
    latest.current = needs
  })

  // Published to every screen, so it keeps its identity.
  const [run] = useState(() => {
    // A switch lasts for many renders: each of its steps uses the values of its own moment.
    const current: SwitchNeeds = {
      loadAccount: (...args) => latest.current.loadAccount(...args),
      switchMerchant: (id) => latest.current.switchMerchant(id),
      getSession: () => latest.current.getSession(),
      getAccountHeaders: () => latest.current.getAccountHeaders(),
      setAccountHeaders: (headers) => latest.current.setAccountHeaders(headers),
      markForLoginAttribution: () => latest.current.markForLoginAttribution(),
      clearLoginAttribution: () => latest.current.clearLoginAttribution(),
      clearData: () => latest.current.clearData(),
      refetchActive: () => latest.current.refetchActive(),
      dispatch: (event) => latest.current.dispatch(event),
      routeToHome: (user) => latest.current.routeToHome(user),
    }
    return async (merchantId: string, options: SwitchAccountOptions = {}) => {
      const known = current.getSession()?.otherAccounts.find(({ token }) => token === merchantId)
      const target = options.environmentTarget ?? known ?? null
      setSwitchingTo({ target })
      try {
        return await switchAccount(merchantId, target, options, current)
      } finally {
        setSwitchingTo(null)
      }
    }
  })

  return {
    switchAccount: run,
    isSwitchingAccount: switchingTo !== null,
    switchingToAccount: switchingTo?.target ?? null,
  }
}
