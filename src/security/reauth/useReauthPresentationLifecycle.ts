import { useNavigation } from 'expo-router'
import { useRoute } from 'expo-router/react-navigation'
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { getFocusedSegments } from '@/navigation/getFocusedSegments'
import { useReauthContext } from './ReauthContext'

type StackState = { key?: string; index?: number; routes: readonly { key?: string; name: string }[] }
type StackEvent = { target?: string; data?: { closing?: boolean } }

/** Longer than any transition of the stack. */
const settlingTime = 700

/**
 * Returns the screen listeners for the stack that contains the reauthentication route. On the web the stack never calls
 * them, and on a phone it emits nothing for a screen that was under a transparent one. So the navigation state is
 * watched too: once it has changed and then stays unchanged for `settlingTime`, the top screen counts as revealed.
 */
export function useReauthPresentationLifecycle() {
  const { attachReauthNavigator, detachReauthNavigator, reportReauthNavigation, noteUserAction } =
    useReauthContext()
  const navigation = useNavigation()
  const { key: ownKey } = useRoute()
  // An identity token for this stack.
  const [navigator] = useState(() => ({}))

  useLayoutEffect(() => {
    attachReauthNavigator(navigator)
    return () => detachReauthNavigator(navigator)
  }, [attachReauthNavigator, detachReauthNavigator, navigator])

  const tell = (type: string, event?: StackEvent) => {
    const own = navigation.getState()?.routes.find(({ key }) => key === ownKey)
    const stack = own?.state as StackState | undefined
    if (!stack?.key) return
    const routes = stack.routes.map(({ key = '', name }) => ({ key, name }))
    const currentRouteKey = routes[stack.index ?? routes.length - 1]?.key
    reportReauthNavigation(navigator, {
      type,
      closing: event?.data?.closing ?? false,
      target: event ? event.target : currentRouteKey,
      currentRouteKey,
      routes,
      navigatorKey: stack.key,
    })
  }

  const tellChange = useEffectEvent(() => tell('state'))
  const tellRest = useEffectEvent(() => {
    tell('transitionStart')
    tell('transitionEnd')
  })
  useEffect(() => {
    let settling: ReturnType<typeof setTimeout> | undefined
    let shown = ''
    const follow = () => {
      const screen = getFocusedSegments().join('/')
      // The closing of the form is no action of the user's, but what they open after it is.
      noteUserAction(screen !== shown && !shown.includes('reauthentication'))
      shown = screen
      tellChange()
      clearTimeout(settling)
      settling = setTimeout(() => tellRest(), settlingTime)
    }
    follow()
    const stop = navigation.addListener('state', follow)
    return () => {
      stop()
      clearTimeout(settling)
    }
  }, [navigation, ownKey, noteUserAction])

  return () => ({
    state: () => tell('state'),
    transitionStart: (event: StackEvent) => tell('transitionStart', event),
    transitionEnd: (event: StackEvent) => tell('transitionEnd', event),
    gestureCancel: (event: StackEvent) => tell('gestureCancel', event),
  })
}
