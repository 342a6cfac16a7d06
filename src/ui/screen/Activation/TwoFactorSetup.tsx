import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function TwoFactorSetup() {
  return <ScreenPlaceholder title="Two-step authentication" />
}
