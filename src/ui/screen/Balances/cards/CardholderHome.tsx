import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CardholderHome() {
  return <ScreenPlaceholder title="My cards" />
}
