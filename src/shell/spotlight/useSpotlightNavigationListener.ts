import { useEffect, useRef, useState } from 'react'
import { useReauthContext } from '@/security/reauth/ReauthContext'
import { useSpotlightTourActions } from '@/ui/screen/SpotlightTour/useSpotlightTourActions'
import {
  classifySpotlightNavigation,
  resolveSpotlightRoot,
  type StackState,
} from './classifySpotlightNavigation'

type WatchedScreen = { navigation: { getState: () => StackState } }

/** For the screens of a stack: ends the guided tour's visit of the home when the stack's root is left. */
export function useSpotlightNavigationListener(rootName: string) {
  const { endHomeVisit } = useSpotlightTourActions()
  const { reauthenticating, presentation, presentationBlocked } = useReauthContext()
  const isReauthActive = reauthenticating || presentation !== null || presentationBlocked
  const latest = useRef({ endHomeVisit, isReauthActive })
  useEffect(() => {
    latest.current = { endHomeVisit, isReauthActive }
  })
  const previousRootKey = useRef<string>(undefined)

  // The same function for the stack's life: a new one would subscribe every screen again.
  const [listen] = useState(() => ({ navigation }: WatchedScreen) => {
    const report = () => {
      const state = navigation.getState()
      const { isReauthActive: isActive, endHomeVisit: end } = latest.current
      if (classifySpotlightNavigation(state, rootName, previousRootKey.current, isActive) === 'departed')
        end()
      previousRootKey.current = resolveSpotlightRoot(state, rootName)?.key
    }
    return { state: report, transitionStart: report, transitionEnd: report }
  })
  return listen
}
