import { useFeatureFlagV2 } from './useFeatureFlagV2'

// Placeholder: knows nothing of an account's local overrides yet.
export function useHasFeatureFlag(flag: string): boolean {
  return useFeatureFlagV2().enabledFlags.includes(flag)
}
