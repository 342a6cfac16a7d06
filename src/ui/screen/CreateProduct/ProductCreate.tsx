import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ProductCreate() {
  return <ScreenPlaceholder title="New product" />
}
