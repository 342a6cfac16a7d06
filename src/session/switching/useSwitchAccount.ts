import { useState } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { Login } from '../provider/useCaptureLogin'
import type { AccountListEntry, SessionInfo } from '../records/SessionInfo'
import { SignedOutError, stepsDuring } from './stepsDuring'
import { switchAccount, type SwitchAccountOptions, type SwitchNeeds } from './switchAccount'

/** `switchAccount` for the current session, with what screens show of it. */
export function useSwitchAccount(needs: SwitchNeeds, generation: number) {
  const [switchingTo, setSwitchingTo] = useState<{ generation: number; target: AccountListEntry | null }>()
  const latest = useLatest(needs)

  // Published to every screen, so it keeps its identity.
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

  // One that hangs on the network is not the next person's.
  const isSwitchingAccount = switchingTo?.generation === generation
  return {
    switchAccount: run,
    isSwitchingAccount,
    switchingToAccount: (isSwitchingAccount && switchingTo?.target) || null,
  }
}
