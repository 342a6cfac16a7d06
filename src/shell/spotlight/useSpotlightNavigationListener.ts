import { useNavigation } from 'expo-router'
import { useRoute } from 'expo-router/react-navigation'
import { useEffect, useRef, useState } from 'react'
import { useReauthContext } from '@/security/reauth/ReauthContext'
import { useSpotlightTourActions } from '@/ui/screen/SpotlightTour/useSpotlightTour'
import {
  classifySpotlightNavigation,
  resolveSpotlightRoot,
  type StackState,
} from './classifySpotlightNavigation'

type WatchedScreen = { navigation: { getState: () => StackState } }

/** Screen listeners for a stack. They end the guided tour's home visit when the user leaves the stack's root. */
export function useSpotlightNavigationListener(rootName: string) {
  const { endHomeVisit } = useSpotlightTourActions()
  const { reauthenticating, presentation, presentationBlocked } = useReauthContext()
  const isReauthActive = reauthenticating || presentation !== null || presentationBlocked
  const latest = useRef({ endHomeVisit, isReauthActive })
  useEffect(() => {
    latest.current = { endHomeVisit, isReauthActive }
  })
  const previousRootKey = useRef<string>(undefined)

  // Stable for the stack's lifetime: a new function would resubscribe every screen.
  const [{ report, listen }] = useState(() => {
    const reportState = (state: StackState) => {
      const { isReauthActive: isActive, endHomeVisit: end } = latest.current
      if (classifySpotlightNavigation(state, rootName, previousRootKey.current, isActive) === 'departed')
        end()
      previousRootKey.current = resolveSpotlightRoot(state, rootName)?.key
    }
    return {
      report: reportState,
      listen: ({ navigation }: WatchedScreen) => {
        const onEvent = () => reportState(navigation.getState())
        return { state: onEvent, transitionStart: onEvent, transitionEnd: onEvent }
      },
    }
  })

  // The browser's stack ignores `screenListeners`, so its state is also followed through the parent navigator.
  const parent = useNavigation()
  const { key: ownKey } = useRoute()
  useEffect(
    () =>
      parent.addListener('state', () => {
        const stack = parent.getState()?.routes.find(({ key }) => key === ownKey)?.state
        if (stack?.stale === false) report(stack)
      }),
    [parent, ownKey, report],
  )
  return listen
}
