/*
 * Renders the shared placeholder component with the title "Browser".
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function InAppBrowser() {
  return <ScreenPlaceholder title="Browser" />
}
