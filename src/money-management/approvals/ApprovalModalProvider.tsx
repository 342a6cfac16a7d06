import { type ReactNode, useMemo, useRef, useState } from 'react'
import {
  type ApprovalModalActions,
  ApprovalModalContext,
  type ApprovalModalState,
  ApprovalModalStateContext,
} from './ApprovalModalContext'
import { extractApprovalErrorCode } from './approvalErrors'

type ApprovalModalProviderProps = { children: ReactNode; modal: ReactNode }

/** Holds the state of the modal that is shown when an action needs another administrator's approval. */
export function ApprovalModalProvider({ children, modal }: ApprovalModalProviderProps) {
  const [state, setState] = useState<ApprovalModalState | null>(null)
  const afterClose = useRef<(() => void) | undefined>(undefined)
  // Stable identity: callers use these in effects and in request callbacks that outlive a render.
  const actions = useMemo((): ApprovalModalActions => {
    const open = (request: Omit<ApprovalModalState, 'onClose'>, onClose?: () => void) => {
      afterClose.current = onClose
      setState({ ...request, onClose: close })
    }
    const close = () => {
      setState(null)
      const callback = afterClose.current
      afterClose.current = undefined
      callback?.()
    }
    return {
      show: (errorCode, { onClose, ...options } = {}) => open({ ...options, errorCode }, onClose),
      showForError: (error, { onClose, ...options } = {}) => {
        const errorCode = extractApprovalErrorCode(error)
        if (errorCode) open({ ...options, errorCode, error }, onClose)
      },
    }
  }, [])
  return (
    <ApprovalModalContext value={actions}>
      <ApprovalModalStateContext value={state}>
        {children}
        {modal}
      </ApprovalModalStateContext>
    </ApprovalModalContext>
  )
}
