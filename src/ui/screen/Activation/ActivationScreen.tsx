import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ActivationScreen() {
  return <ScreenPlaceholder title="Activate your account" />
}
