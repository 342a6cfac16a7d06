import { useEffect } from 'react'
import { customerFlowState } from '@/ui/screen/Customers/customerFlowState'
import { useAppPhase } from './useAppPhase'

/** A customer whom one business has just created must not open for the next. */
export function useCustomerNotesReset(): void {
  const { kind } = useAppPhase()
  useEffect(() => {
    if (kind === 'signed_out' || kind === 'transitioning') customerFlowState.reset()
  }, [kind])
}
