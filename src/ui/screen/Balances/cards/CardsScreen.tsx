import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CardsScreen(_props: { financialAccountId?: string | undefined; newUI: boolean }) {
  return <ScreenPlaceholder title="Cards" />
}
