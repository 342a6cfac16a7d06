import { type ReactNode, useEffect } from 'react'
import { useCanShowTransferStep, useTransferFlowContext } from '@/money-management'
import type { TransferFlowStep } from '@/money-management/transfer/state/useTransferFlowContext'
import { RedirectTo } from '@/navigation/RedirectTo'

/** Returns to the input when the steps before this one have not been taken: after a reload, or from a link. */
export function LaterTransferStep({ step, children }: { step: TransferFlowStep; children: ReactNode }) {
  return useCanShowTransferStep(step) ? children : <RedirectTo path="/transferFlow/input" />
}

/** For the last screen, from which nothing leads back to the form. */
export const TransferOutcomeStep = ({ children }: { children: ReactNode }) => (
  <LaterTransferStep step="confirmation">
    <Finish />
    {children}
  </LaterTransferStep>
)

function Finish() {
  const { setIsFinished } = useTransferFlowContext('confirmation')
  useEffect(() => setIsFinished(true), [setIsFinished])
  return null
}
