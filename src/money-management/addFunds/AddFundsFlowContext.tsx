import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import type { AddFundsFormValues } from './addFundsRecords'

type State = {
  step: 'input' | 'review' | 'result'
  /** What was entered. It stays when the user goes back to the input. */
  formValues: AddFundsFormValues | null
  /** The bank account that was chosen or linked. */
  payoutMethodId: string | null
  inboundTransferId: string | null
  error: unknown
}

const initialState: State = {
  step: 'input',
  formValues: null,
  payoutMethodId: null,
  inboundTransferId: null,
  error: null,
}

type AddFundsFlow = ReturnType<typeof useFlow>

export const AddFundsFlowContext = createContext<AddFundsFlow | null>(null)

/** Holds what the steps of adding funds share, for as long as the flow is open. */
export function AddFundsFlowProvider({ children }: { children: ReactNode }) {
  return <AddFundsFlowContext value={useFlow()}>{children}</AddFundsFlowContext>
}

function useFlow() {
  const [state, setState] = useState(initialState)
  const actions = useMemo(() => {
    const change = (changes: Partial<State>) => setState((current) => ({ ...current, ...changes }))
    return {
      setPayoutMethodId: (payoutMethodId: string) => change({ payoutMethodId }),
      showReview: (formValues: AddFundsFormValues) => change({ step: 'review', formValues }),
      backToInput: () => change({ step: 'input', inboundTransferId: null, error: null }),
      showSuccess: (inboundTransferId: string, formValues: AddFundsFormValues) =>
        change({ step: 'result', inboundTransferId, formValues, error: null }),
      showError: (error: unknown) => change({ step: 'result', inboundTransferId: null, error }),
    }
  }, [])
  return useMemo(() => ({ ...state, ...actions }), [state, actions])
}

export function useAddFundsFlowContext(): AddFundsFlow {
  const flow = useContext(AddFundsFlowContext)
  if (!flow) throw new Error('[useAddFundsFlowContext] must be used within AddFundsFlowProvider')
  return flow
}
