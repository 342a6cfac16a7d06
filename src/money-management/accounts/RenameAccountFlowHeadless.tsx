/*
 * Holds the typed name and runs the rename, leaving the display to a render function. A submit
 * validates first, then compares with the current name, and only then sends the mutation. Its
 * completion closes the flow; a failure leaves it open with the message in `mutationError`.
 */
import { type ReactNode, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { checkFinancialAccountName, type NameError } from './financialAccountName'
import useUpdateFinancialAccountNameMutation from './useUpdateFinancialAccountNameMutation'

export type RenameAccountFlowResult = {
  name: string
  onNameChange: (name: string) => void
  validationError: NameError | undefined
  mutationError: string | undefined
  isSubmitting: boolean
  onSubmit: () => void
  onClose: () => void
}

export type RenameAccountFlowHeadlessProps = {
  token: CapabilityToken
  financialAccountId: string
  currentDisplayName?: string | null
  onClose: () => void
  onSubmit?: () => void
  onSuccess?: () => void
  onError?: (error: Error) => void
  children: (result: RenameAccountFlowResult) => ReactNode
}

/** Renames an account. Calls `onClose` once the rename succeeds, or without a request if the name is unchanged. */
export function RenameAccountFlowHeadless(props: RenameAccountFlowHeadlessProps) {
  const { token, financialAccountId, currentDisplayName, onClose, onSuccess, onError, children } = props
  // Read on the first render only: a later change of `currentDisplayName` does not replace what
  // has been typed.
  const [name, setName] = useState(currentDisplayName ?? '')
  const [validationError, setValidationError] = useState<NameError>()
  const [rename, { error, loading }] = useUpdateFinancialAccountNameMutation({
    onCompleted: () => {
      onSuccess?.()
      onClose()
    },
    onError,
  })

  const onSubmit = () => {
    const problem = checkFinancialAccountName(name)
    // Set on submit and not while typing, so an old problem stays visible until the next submit.
    setValidationError(problem)
    if (problem) return
    // Comes after validation, so an unchanged name that is too long is rejected instead of closing
    // the flow.
    if (name === currentDisplayName) return onClose()
    props.onSubmit?.()
    void rename({ token, variables: { financialAccountId, displayName: name } })
  }
  return children({
    name,
    onNameChange: setName,
    validationError,
    mutationError: error?.message,
    isSubmitting: loading,
    onSubmit,
    onClose,
  })
}
