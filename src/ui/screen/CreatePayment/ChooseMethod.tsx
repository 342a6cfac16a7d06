import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ChooseMethod() {
  return <ScreenPlaceholder title="Payment method" />
}
