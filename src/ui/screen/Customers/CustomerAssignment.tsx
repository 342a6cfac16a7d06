import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CustomerAssignment() {
  return <ScreenPlaceholder title="Assign customer" />
}
