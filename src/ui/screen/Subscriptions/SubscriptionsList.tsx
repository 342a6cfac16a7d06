/*
 * Shows the same placeholder screen whatever `variant` it is given.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function SubscriptionsList(_props: { variant?: 'classic' | '2026' }) {
  return <ScreenPlaceholder title="Subscriptions" />
}
