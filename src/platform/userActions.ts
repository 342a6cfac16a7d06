import type { UseUserActions } from './userActions.types'

/** TalkBack and keyboards on Android send a click without a touch. VoiceOver sends a touch. */
export const useUserActions: UseUserActions = (onAction) => ({
  onTouchStartCapture: onAction,
  onClickCapture: onAction,
})
