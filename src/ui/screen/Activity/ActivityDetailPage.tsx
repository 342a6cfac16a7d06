import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ActivityDetailPage() {
  return <ScreenPlaceholder title="Transaction" />
}
