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
  /** The action that would remove the screen; dispatch it again to carry it out later. */
  action: NavigationAction
  isHeldBack: boolean
}

const holdingGuards = createStore(0)

/** Whether any guard is active, even on a covered screen. Check before closing all screens, as a deep link does. */
export const isLeaveGuardHolding = (): boolean => holdingGuards.getState() > 0

/** The hook version, for code that waits until the last guard is released. */
export const useIsLeaveGuardHolding = (): boolean => holdingGuards.useSelector((count) => count > 0)

/** Groups and the router's own root are not. */
const isInPath = (name: string) => !/^(\(|__)/.test(name)

type State = { index?: number; routes: { name: string; state?: State }[] }

/** After a reload, the browser's Back rebuilds all screens from the URL, even for a step inside the flow. */
function isRebuildOf(flowPath: string, { type, payload }: NavigationAction): boolean {
  if (!flowPath || type !== 'RESET') return false
  const names: string[] = []
  for (let state = payload as State | undefined; state;) {
    const route = state.routes[state.index ?? state.routes.length - 1]
    names.push(...(route?.name.split('/') ?? []))
    state = route?.state
  }
  return isPathWithin(names.filter(isInPath).join('/'), flowPath)
}

/** The path that a layout's screens share; empty for a screen. */
function useFlowPath(): string {
  const node = useRouteNode()
  if (node?.type !== 'layout') return ''
  const folders = node.contextKey.split('/').slice(1, -1)
  return folders.filter(isInPath).join('/')
}

/**
 * While `isHeld`, blocks every way of removing the screen: a button, a gesture, the phone's or the browser's Back.
 * Navigations wrapped in `leaveAnyway` pass, and so does everything after sign-out or during an account switch. In a
 * flow's layout it guards the flow as a whole: navigation between its steps is allowed.
 */
export function useLeaveGuard(isHeld: boolean, onRemoval?: (removal: Removal) => void): void {
  const id = useId()
  const navigation = useNavigation()
  const { key } = useRoute()
  const phase = useOptionalAppPhase()
  const canHold = !phase || phase.kind === 'signed_in'
  const flowPath = useFlowPath()
  const { setPreventRemove } = usePreventRemoveContext()

  // Gestures are handled natively, so the native side has to know in advance.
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
        const { action } = event.data
        if (!isRebuildOf(flowPath, action) && judge(action)) event.preventDefault()
      }),
    [navigation, flowPath],
  )
  useEffect(() => {
    if (!isHeld) return undefined
    const isForFlow = flowPath !== ''
    return holdBrowserBack((destination) => {
      const staysInFlow = isForFlow && isPathWithin(destination, flowPath)
      return !staysInFlow && navigation.isFocused() && judge(CommonActions.goBack())
    }, isForFlow)
  }, [navigation, isHeld, flowPath])
}
