/*
 * Shows a placeholder screen titled "Subscription" and loads no data.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function SubscriptionDetail() {
  return <ScreenPlaceholder title="Subscription" />
}
