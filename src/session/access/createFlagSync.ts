import { useLayoutEffect } from 'react'
import { createStore } from '@/storage/createStore'
import type { FeatureFlagV2CacheScope } from './featureFlagV2Cache'
import { useHasFeatureFlag } from './useHasFeatureFlag'

type WispFlagSyncState = { scope: FeatureFlagV2CacheScope; generation: number; enabled: boolean }

/** Mirrors a flag into a store, so that code outside React can read it while a user is signed in. */
export function createFlagSync(flag: string) {
  const store = createStore<WispFlagSyncState | null>(null)
  let generation = 0

  function FlagSync({ scope }: { scope: FeatureFlagV2CacheScope }) {
    const enabled = useHasFeatureFlag(flag)
    useLayoutEffect(() => {
      generation += 1
      const written = { scope, generation, enabled }
      store.set(written)
      return () => {
        // An older instance may unmount after a newer one has written.
        if (store.getState() === written) store.set(null)
      }
    }, [enabled, scope])
    return null
  }

  return {
    FlagSync,
    getIsEnabled: () => store.getState()?.enabled ?? false,
    useIsEnabled: () => store.useSelector((state) => state?.enabled ?? false),
  }
}
