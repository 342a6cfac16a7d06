import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ChooseCustomer() {
  return <ScreenPlaceholder title="Customer" />
}
