import { useEffect } from 'react'
import { createStore } from '@/storage/createStore'
import { useSession } from '../records/useSession'
import { createEnablementsState } from './createEnablementsState'
import type { Enablement } from './Enablement'
import type { FeatureName } from './Features'
import { getOverridesForAccount, useFeatureFlagOverrides } from './flagOverrides'
import { useLocalDev } from './localDev'
import { useFeatureFlagV2 } from './useFeatureFlagV2'

const allHidden = createEnablementsState(null, false, false, {}, { enabledGates: [] })
const store = createStore(allHidden)

/** Mount once, in the signed-in tree. */
export function useUpdateEnablements(): void {
  const { sessionInfo, testMode } = useSession()
  const localDev = useLocalDev()
  const flags = useFeatureFlagV2()
  const overrides = useFeatureFlagOverrides()
  useEffect(() => {
    const own = getOverridesForAccount(sessionInfo?.account.token)
    store.set(createEnablementsState(sessionInfo, localDev, testMode, own, flags))
  }, [sessionInfo, localDev, testMode, flags, overrides])
}

/** False in the first signed-in commit after a start, where every feature still reads as hidden. */
export const useAreEnablementsKnown = () => store.useSelector((state) => state !== allHidden)

export const useEnablements = () => store.useSelector(({ features }) => features)

export const useEnablement = (name: FeatureName): Enablement =>
  store.useSelector(({ features }) => features[name])
