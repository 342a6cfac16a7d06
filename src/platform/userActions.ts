import { useEffect } from 'react'
import type { ReportUserAction, UseUserActions } from './userActions.types'

const listeners = new Set<() => void>()

export const reportUserAction: ReportUserAction = () => listeners.forEach((notify) => notify())

/** TalkBack and keyboards on Android send a click without a touch. VoiceOver sends a touch. */
export const useUserActions: UseUserActions = (onAction) => {
  useEffect(() => {
    listeners.add(onAction)
    return () => void listeners.delete(onAction)
  }, [onAction])
  return { onTouchStartCapture: onAction, onClickCapture: onAction }
}
