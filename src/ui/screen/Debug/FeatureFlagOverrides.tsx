import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function FeatureFlagOverrides() {
  return <ScreenPlaceholder title="Feature flags" />
}
