import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CustomerEditOrCreate() {
  return <ScreenPlaceholder title="Customer" />
}
