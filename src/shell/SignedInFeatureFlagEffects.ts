/*
 * Copies the state of one rollout flag into storage once the feature flags have loaded, and again
 * when they change; it draws nothing.
 */
import { useEffect } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { useFeatureFlagV2 } from '@/session/access/useFeatureFlagV2'
import {
  STORED_SESSION_PROMPT_ROLLOUT_FLAG,
  writeStoredSessionPromptRolloutStatus,
} from '@/session/signIn/storedSessionPromptRollout'

export function SignedInFeatureFlagEffects() {
  const { enabledFlags, hasLoaded } = useFeatureFlagV2()

  useEffect(() => {
    // Before the load, a flag missing from the list is merely unknown. Writing then could replace
    // a stored `enabled` with `disabled`.
    if (!hasLoaded) return
    // Stored because the next launch needs it before any flags have loaded.
    const isEnabled = enabledFlags.includes(STORED_SESSION_PROMPT_ROLLOUT_FLAG)
    // A failed write is only logged; the next attempt comes when the flags change or the component
    // mounts again.
    writeStoredSessionPromptRolloutStatus(isEnabled ? 'enabled' : 'disabled').catch((error: unknown) =>
      AppLogger.error('FeatureFlagV2Provider: failed to persist stored session rollout status', error),
    )
  }, [enabledFlags, hasLoaded])

  return null
}
