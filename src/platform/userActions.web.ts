import { useEffect } from 'react'
import type { ReportUserAction, UseUserActions } from './userActions.types'

// Assistive tools may send a click alone.
const events = ['pointerdown', 'keydown', 'click']

/** The page reports every action. */
export const reportUserAction: ReportUserAction = () => undefined

/** Listens to the whole page: modal screens are not inside the app's view. */
export const useUserActions: UseUserActions = (onAction) => {
  useEffect(() => {
    for (const event of events) document.addEventListener(event, onAction, true)
    return () => {
      for (const event of events) document.removeEventListener(event, onAction, true)
    }
  }, [onAction])
  return {}
}
