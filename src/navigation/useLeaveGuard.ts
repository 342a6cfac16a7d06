import { useNavigation } from 'expo-router'
import {
  CommonActions,
  type NavigationAction,
  usePreventRemoveContext,
  useRoute,
} from 'expo-router/react-navigation'
import { useEffect, useEffectEvent, useId } from 'react'
import { useOptionalAppPhase } from '@/session/phase/AppStateContext'
import { holdBrowserBack } from './holdBrowserBack'
import { isLeavingAnyway } from './leaveAnyway'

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

  const judge = useEffectEvent((action: NavigationAction): boolean => {
    if (!isHeld) return false
    const isHeldBack = !isLeavingAnyway() && (!phase || phase.kind === 'signed_in')
    onRemoval?.({ action, isHeldBack })
    return isHeldBack
  })
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (judge(event.data.action)) event.preventDefault()
      }),
    [navigation],
  )
  useEffect(
    () =>
      isHeld ? holdBrowserBack(() => navigation.isFocused() && judge(CommonActions.goBack())) : undefined,
    [navigation, isHeld],
  )
}
