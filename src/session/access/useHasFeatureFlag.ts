import { useSessionData } from '../records/useSession'
import { useFeatureFlagOverrides } from './flagOverrides'
import { useFeatureFlagV2 } from './useFeatureFlagV2'

/** A local override for the account takes priority over the server's value. */
export function useHasFeatureFlag(flag: string): boolean {
  const { enabledFlags } = useFeatureFlagV2()
  const overrides = useFeatureFlagOverrides()
  const accountToken = useSessionData().sessionInfo?.account.token
  if (!accountToken) return false
  return overrides[accountToken]?.[flag] ?? enabledFlags.includes(flag)
}
