import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function TwoFactorSetup() {
  return <ScreenPlaceholder title="Two-step authentication" />
}
