type FeatureFlags = {
  enabledFlags: string[]
  enabledGates: string[]
  hasLoaded: boolean
  hasError: boolean
}

const none: FeatureFlags = { enabledFlags: [], enabledGates: [], hasLoaded: false, hasError: false }

// Placeholder: no flags until they are fetched from the server.
export function useFeatureFlagV2(): FeatureFlags {
  return none
}
