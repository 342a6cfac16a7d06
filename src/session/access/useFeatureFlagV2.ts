import { createContext, useContext } from 'react'

/** What the server has switched on for this user, account and mode. */
export type FeatureFlagV2State = {
  enabledFlags: readonly string[]
  enabledGates: readonly string[]
  hasLoaded: boolean
  hasError: boolean
}

export const FeatureFlagV2Context = createContext<FeatureFlagV2State>({
  enabledFlags: [],
  enabledGates: [],
  hasLoaded: false,
  hasError: false,
})

export const useFeatureFlagV2 = () => useContext(FeatureFlagV2Context)
