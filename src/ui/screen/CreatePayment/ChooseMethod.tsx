import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function ChooseMethod() {
  return <ScreenPlaceholder title="Payment method" />
}
