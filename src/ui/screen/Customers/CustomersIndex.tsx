import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CustomersIndex() {
  return <ScreenPlaceholder title="Customers" />
}
