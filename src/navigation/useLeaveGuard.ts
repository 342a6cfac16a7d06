import { useNavigation } from 'expo-router'
import { type NavigationAction, usePreventRemoveContext, useRoute } from 'expo-router/react-navigation'
import { useEffect, useEffectEvent, useId } from 'react'
import { useOptionalAppPhase } from '@/shell/phases/useOptionalAppPhase'
import { isLeavingAnyway } from './leaveAnyway'
import { restoreAddress } from './restoreAddress'

export type Removal = {
  /** What would have removed the screen; dispatch it again to carry it out later. */
  action: NavigationAction
  isHeldBack: boolean
}

/**
 * While `isHeld`, the screen stays, whatever would remove it: a button, a gesture, the phone's or the browser's Back.
 * Only moves made with `leaveAnyway` pass, and everything once nobody is signed in or the account changes.
 */
export function useLeaveGuard(isHeld: boolean, onRemoval?: (removal: Removal) => void): void {
  const id = useId()
  const navigation = useNavigation()
  const { key } = useRoute()
  const phase = useOptionalAppPhase()
  const { setPreventRemove } = usePreventRemoveContext()

  // Gestures begin in the phone's own code, which has to know beforehand.
  useEffect(() => {
    setPreventRemove(id, key, isHeld)
    return () => setPreventRemove(id, key, false)
  }, [setPreventRemove, id, key, isHeld])

  const judge = useEffectEvent(
    (event: { preventDefault: () => void; data: { action: NavigationAction } }) => {
      if (!isHeld) return
      const { action } = event.data
      const isHeldBack = !isLeavingAnyway() && (!phase || phase.kind === 'signed_in')
      if (isHeldBack) {
        event.preventDefault()
        restoreAddress(action)
      }
      onRemoval?.({ action, isHeldBack })
    },
  )
  useEffect(() => navigation.addListener('beforeRemove', (event) => judge(event)), [navigation])
}
