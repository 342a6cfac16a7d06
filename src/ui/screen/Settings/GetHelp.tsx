import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function GetHelp() {
  return <ScreenPlaceholder title="Get help" />
}
