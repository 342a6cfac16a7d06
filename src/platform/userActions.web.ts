import { useEffect } from 'react'
import type { UseUserActions } from './userActions.types'

const events = ['pointerdown', 'keydown']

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
