import type { ReactNode } from 'react'
import { useCanShowTransferStep } from '@/money-management'
import type { TransferFlowStep } from '@/money-management/transfer/state/useTransferFlowContext'
import { RedirectTo } from '@/navigation/RedirectTo'

/** Returns to the input when the steps before this one have not been taken: after a reload, or from a link. */
export function LaterTransferStep({ step, children }: { step: TransferFlowStep; children: ReactNode }) {
  return useCanShowTransferStep(step) ? children : <RedirectTo path="/transferFlow/input" />
}
