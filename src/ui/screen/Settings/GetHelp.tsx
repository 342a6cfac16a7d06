/*
 * Renders the shared placeholder component with the title "Get help".
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function GetHelp() {
  return <ScreenPlaceholder title="Get help" />
}
