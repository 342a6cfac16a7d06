/*
 * Waits for the navigation container to become ready, then asks resolveAuthRouteReplacement
 * whether the phase and route group call for another route, and replaces the route if so. One
 * effect polls for readiness and gives up after a time limit; another does the redirect when the
 * phase, the group or the readiness changes. Nothing is rendered.
 */
import { useNavigationContainerRef, useSegments } from 'expo-router'
import { useEffect, useEffectEvent, useState } from 'react'
import type { Href, StaticPath } from '@/navigation/href'
import { leaveAnyway } from '@/navigation/leaveAnyway'
import { router } from '@/navigation/router'
import { AppLogger } from '@/observability/AppLogger'
import type { AppPhase } from '@/session/phase/AppPhase'
import { resolveAuthRouteReplacement } from './resolveAuthRouteReplacement'

const pollIntervalMs = 50
const readinessTimeoutMs = 10_000

type AuthRouterProps = {
  phase: AppPhase
  replace?: (href: Href) => void
  /**
   * Also called when replacing the route throws, not just on a timeout.
   */
  onNavigationTimeout?: () => void
}

// When nested stacks mount together and each is given its first screen underneath, the inner one loses the target: a
// sign-up would land on home instead of activation.
const replaceRoute = (href: Href) => leaveAnyway(() => router.replace(href, { withAnchor: false }))

/** Navigates to the route group, signed in or signed out, that matches the current phase. */
export function AuthRouter({ phase, replace = replaceRoute, onNavigationTimeout }: AuthRouterProps) {
  const [currentGroup] = useSegments() as string[]
  const container = useNavigationContainerRef()
  const [navigationState, setNavigationState] = useState<'waiting' | 'ready' | 'timed_out'>(() =>
    container.isReady() ? 'ready' : 'waiting',
  )
  const situation = { phase_kind: phase.kind, current_group: currentGroup }

  // An effect event, so that it logs the latest phase and group without restarting the 10 s limit
  // when they change.
  const timeOut = useEffectEvent(() => {
    AppLogger.error('[AuthRouter] Navigation did not become ready', {
      ...situation,
      timeout_ms: readinessTimeoutMs,
    })
    setNavigationState('timed_out')
    onNavigationTimeout?.()
  })

  useEffect(() => {
    if (navigationState !== 'waiting') return
    const check = () => {
      if (container.isReady()) setNavigationState('ready')
    }
    // Checks every 50 ms, so about 200 times before the limit.
    const polling = setInterval(check, pollIntervalMs)
    const timeout = setTimeout(timeOut, readinessTimeoutMs)
    return () => {
      clearInterval(polling)
      clearTimeout(timeout)
    }
  }, [navigationState, container])

  const enter = useEffectEvent((replacement: StaticPath) => {
    try {
      replace(replacement)
    } catch (error) {
      const details = { ...situation, replacement, navigation_state: navigationState }
      AppLogger.error('[AuthRouter] Failed to replace auth route', details, error)
      onNavigationTimeout?.()
    }
  })

  useEffect(() => {
    // A timeout does not end the attempts: 'timed_out' passes this check, so the redirect is tried
    // even then.
    if (navigationState === 'waiting') return
    const replacement = resolveAuthRouteReplacement(phase, currentGroup)
    if (replacement) enter(replacement)
  }, [phase, currentGroup, navigationState])

  return null
}
