import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function FeatureFlagOverrides() {
  return <ScreenPlaceholder title="Feature flags" />
}
