import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CustomerDetail() {
  return <ScreenPlaceholder title="Customer" />
}
