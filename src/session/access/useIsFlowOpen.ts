import { useState } from 'react'
import { useFeatureFlagV2 } from './useFeatureFlagV2'

/**
 * Whether a flow behind a flag or a right may be shown. Once it was, it stays: either can be taken away while money is
 * moving, and the user would not learn what came of it. Pass `false` on steps where no money can be moving yet.
 */
export function useIsFlowOpen(isEnabled: boolean, canMoneyBeMoving = true): boolean {
  const { hasLoaded } = useFeatureFlagV2()
  const [wasEnabled, setWasEnabled] = useState(false)
  if (hasLoaded && isEnabled && !wasEnabled) setWasEnabled(true)
  return !hasLoaded || isEnabled || (wasEnabled && canMoneyBeMoving)
}
