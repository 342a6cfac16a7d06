import { useEffect, useRef, useState } from 'react'
import { useReauthContext } from '@/security/reauth/ReauthContext'
import { useSpotlightTourActions } from '@/ui/screen/SpotlightTour/useSpotlightTourActions'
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
