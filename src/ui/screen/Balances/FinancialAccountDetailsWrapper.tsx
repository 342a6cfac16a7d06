import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function FinancialAccountDetailsWrapper() {
  return <ScreenPlaceholder title="Account" />
}
