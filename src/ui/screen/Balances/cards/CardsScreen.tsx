/*
 * Renders the same placeholder for any account and in either look.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CardsScreen(_props: { financialAccountId?: string | undefined; newUI: boolean }) {
  return <ScreenPlaceholder title="Cards" />
}
