import { useAppLifecycleAnalytics } from '@/analytics/useAppLifecycleAnalytics'

export function SignedInAnalyticsEffects() {
  useAppLifecycleAnalytics()
  return null
}
