import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CreatePayoutIndex() {
  return <ScreenPlaceholder title="Pay out" />
}
