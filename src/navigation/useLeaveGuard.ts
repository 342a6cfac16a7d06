import { useNavigation } from 'expo-router'
import { useRouteNode } from 'expo-router/build/Route'
import {
  CommonActions,
  type NavigationAction,
  usePreventRemoveContext,
  useRoute,
} from 'expo-router/react-navigation'
import { useEffect, useEffectEvent, useId } from 'react'
import { useOptionalAppPhase } from '@/session/phase/AppStateContext'
import { createStore } from '@/storage/createStore'
import { holdBrowserBack } from './holdBrowserBack'
import { isLeavingAnyway } from './leaveAnyway'
import { isPathWithin } from './paths'

export type Removal = {
  /** What would have removed the screen; dispatch it again to carry it out later. */
  action: NavigationAction
  isHeldBack: boolean
}

const holdingGuards = createStore(0)

/** Whether any guard holds, also on a covered screen. Ask before a move that would close everything, such as a link's. */
export const isLeaveGuardHolding = (): boolean => holdingGuards.getState() > 0

/** The same, and renders again when it changes: for what waits until the last guard lets go. */
export const useIsLeaveGuardHolding = (): boolean => holdingGuards.useSelector((count) => count > 0)

/** The path that a layout's screens share; empty for a screen. */
function useFlowPath(): string {
  const node = useRouteNode()
  if (node?.type !== 'layout') return ''
  const folders = node.contextKey.split('/').slice(1, -1)
  return folders.filter((name) => !name.startsWith('(')).join('/')
}

/**
 * While `isHeld`, the screen stays, whatever would remove it: a button, a gesture, the phone's or the browser's Back.
 * Only moves made with `leaveAnyway` pass, and everything once nobody is signed in or the account changes. In a
 * flow's layout it guards the flow as a whole: moves between its steps pass.
 */
export function useLeaveGuard(isHeld: boolean, onRemoval?: (removal: Removal) => void): void {
  const id = useId()
  const navigation = useNavigation()
  const { key } = useRoute()
  const phase = useOptionalAppPhase()
  const canHold = !phase || phase.kind === 'signed_in'
  const flowPath = useFlowPath()
  const { setPreventRemove } = usePreventRemoveContext()

  // Gestures begin in the phone's own code, which has to know beforehand.
  useEffect(() => {
    setPreventRemove(id, key, isHeld)
    return () => setPreventRemove(id, key, false)
  }, [setPreventRemove, id, key, isHeld])

  useEffect(() => {
    if (!isHeld || !canHold) return undefined
    holdingGuards.set(holdingGuards.getState() + 1)
    return () => holdingGuards.set(holdingGuards.getState() - 1)
  }, [isHeld, canHold])

  const judge = useEffectEvent((action: NavigationAction): boolean => {
    if (!isHeld) return false
    const isHeldBack = !isLeavingAnyway() && canHold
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
  useEffect(() => {
    if (!isHeld) return undefined
    return holdBrowserBack((destination) => {
      const staysInFlow = flowPath !== '' && isPathWithin(destination, flowPath)
      return !staysInFlow && navigation.isFocused() && judge(CommonActions.goBack())
    })
  }, [navigation, isHeld, flowPath])
}
