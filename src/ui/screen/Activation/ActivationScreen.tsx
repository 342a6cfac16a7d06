import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function ActivationScreen() {
  return <ScreenPlaceholder title="Activate your account" />
}
