import { useState } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { Login } from '../provider/useCaptureLogin'
import type { AccountListEntry, SessionInfo } from '../records/SessionInfo'
import { SignedOutError, stepsDuring } from './stepsDuring'
import { switchAccount, type SwitchAccountOptions, type SwitchNeeds } from './switchAccount'

/** Runs `switchAccount` for the current session, and exposes its progress. */
export function useSwitchAccount(needs: SwitchNeeds, generation: number) {
  const [switchingTo, setSwitchingTo] = useState<{ generation: number; target: AccountListEntry | null }>()
  const latest = useLatest(needs)

  // Stable, because it is provided to every screen.
  const [run] = useState(
    () =>
      async (
        login: Login,
        merchantId: string,
        options: SwitchAccountOptions = {},
      ): Promise<SessionInfo | undefined> => {
        const known = latest.current.getSession()?.otherAccounts.find(({ token }) => token === merchantId)
        const target = options.environmentTarget ?? known ?? null
        const mark = { generation: login.generation, target }
        setSwitchingTo(mark)
        try {
          return await switchAccount(merchantId, target, options, stepsDuring(login, latest))
        } catch (error) {
          if (error instanceof SignedOutError) return undefined
          throw error
        } finally {
          setSwitchingTo((current) => (current === mark ? undefined : current))
        }
      },
  )

  // A switch that hangs on the network must not show as in progress for the next user.
  const isSwitchingAccount = switchingTo?.generation === generation
  return {
    switchAccount: run,
    isSwitchingAccount,
    switchingToAccount: (isSwitchingAccount && switchingTo?.target) || null,
  }
}
