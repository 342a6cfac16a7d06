import { useEffect } from 'react'
import { useAppLifecycleAnalytics } from '@/analytics/useAppLifecycleAnalytics'
import { setTag } from '@/platform/errorReporting'
import { useNewUI } from '@/session/access/useNewUI'

export function SignedInAnalyticsEffects() {
  useAppLifecycleAnalytics()
  const look = useNewUI() ? 'new_2026' : 'classic'
  // A sign-out takes it away with the rest of the identity.
  useEffect(() => setTag('experience_variant', look), [look])
  return null
}
