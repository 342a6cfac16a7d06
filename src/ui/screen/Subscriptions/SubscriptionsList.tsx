import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function SubscriptionsList(_props: { variant?: 'classic' | '2026' }) {
  return <ScreenPlaceholder title="Subscriptions" />
}
