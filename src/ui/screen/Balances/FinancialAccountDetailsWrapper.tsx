import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function FinancialAccountDetailsWrapper() {
  return <ScreenPlaceholder title="Account" />
}
