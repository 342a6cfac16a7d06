/*
 * Renders a placeholder screen with the fixed title "What’s new".
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function WhatsNewScreen() {
  return <ScreenPlaceholder title="What’s new" />
}
