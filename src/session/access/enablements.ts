import { type ReactNode, useLayoutEffect, useState } from 'react'
import { createStore } from '@/storage/createStore'
import { useSession } from '../records/useSession'
import { createEnablementsState } from './createEnablementsState'
import type { Enablement } from './Enablement'
import type { FeatureName } from './Features'
import { getOverridesForAccount, useFeatureFlagOverrides } from './flagOverrides'
import { useLocalDev } from './localDev'
import { useFeatureFlagV2 } from './useFeatureFlagV2'

const store = createStore(createEnablementsState(null, false, false, {}, { enabledGates: [] }))

function useUpdateEnablements(): void {
  const { sessionInfo, testMode } = useSession()
  const localDev = useLocalDev()
  const flags = useFeatureFlagV2()
  const overrides = useFeatureFlagOverrides()
  useLayoutEffect(() => {
    const own = getOverridesForAccount(sessionInfo?.account.token)
    store.set(createEnablementsState(sessionInfo, localDev, testMode, own, flags))
  }, [sessionInfo, localDev, testMode, flags, overrides])
}

/**
 * Keeps the enablements up to date; mount it once, around the signed-in tree. The children mount after the first update,
 * in the same frame: until then the store has every feature hidden, or the previous user's.
 */
export function EnablementsProvider({ children }: { children: ReactNode }): ReactNode {
  const [isUpdated, setIsUpdated] = useState(false)
  useUpdateEnablements()
  // oxlint-disable-next-line react/set-state-in-effect
  useLayoutEffect(() => setIsUpdated(true), [])
  return isUpdated ? children : null
}

export const useEnablements = () => store.useSelector(({ features }) => features)

export const useEnablement = (name: FeatureName): Enablement =>
  store.useSelector(({ features }) => features[name])
