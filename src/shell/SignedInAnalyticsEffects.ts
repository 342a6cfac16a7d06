import { useEffect } from 'react'
import { useAppLifecycleAnalytics } from '@/analytics/useAppLifecycleAnalytics'
import { useQuickActionAnalytics } from '@/navigation/quickActions/useQuickActionRouting'
import { setTag } from '@/platform/errorReporting'
import { useNewUI } from '@/session/access/useNewUI'

export function SignedInAnalyticsEffects() {
  useAppLifecycleAnalytics()
  useQuickActionAnalytics()
  const look = useNewUI() ? 'new_2026' : 'classic'
  // No cleanup: the sign-out clears this tag together with the user's other tags.
  useEffect(() => setTag('experience_variant', look), [look])
  return null
}
