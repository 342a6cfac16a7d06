import { createContext, useContext } from 'react'
import type { MessageDescriptor } from '@wisp/intl'

export type ApprovalModalOptions = {
  /** The opener's flow. While that flow is in front, the outcome replaces its screen; otherwise it opens on top. */
  flow?: 'createPayment' | 'createSubscription' | 'refund'
  /** Replaces the default description of a submitted approval request. */
  descriptionForSuccessfulRequest?: MessageDescriptor
  descriptionForConflictingRequest?: MessageDescriptor
  approvalRequestId?: string
  ruleInstruction?: string
  onClose?: () => void
}

export type ApprovalModalActions = {
  show: (errorCode: string, options?: ApprovalModalOptions) => void
  /** Does nothing for an error that has nothing to do with approvals. */
  showForError: (
    error: unknown,
    options?: Omit<ApprovalModalOptions, 'approvalRequestId' | 'ruleInstruction'>,
  ) => void
}

export type ApprovalModalState = ApprovalModalOptions & {
  errorCode: string
  error?: unknown
  onClose: () => void
}

export const ApprovalModalContext = createContext<ApprovalModalActions | null>(null)
/** Null while the modal is closed. */
export const ApprovalModalStateContext = createContext<ApprovalModalState | null>(null)

export function useApprovalModal(): ApprovalModalActions {
  const actions = useContext(ApprovalModalContext)
  if (!actions) throw new Error('useApprovalModal must be used within a <ApprovalModalProvider>')
  return actions
}

export const useApprovalModalState = () => useContext(ApprovalModalStateContext)
