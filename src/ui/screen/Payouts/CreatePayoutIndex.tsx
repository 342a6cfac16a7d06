import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CreatePayoutIndex() {
  return <ScreenPlaceholder title="Pay out" />
}
