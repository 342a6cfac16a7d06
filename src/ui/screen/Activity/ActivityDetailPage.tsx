import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function ActivityDetailPage() {
  return <ScreenPlaceholder title="Transaction" />
}
