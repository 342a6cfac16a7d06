import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CustomersList() {
  return <ScreenPlaceholder title="Customers" />
}
