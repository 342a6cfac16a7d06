import type { ReactElement } from 'react'
import type { LandingTexts, WayIn } from '@/session/signIn/LandingPage'
import { createStore } from '@/storage/createStore'

type LaunchState = {
  /** Until then there is no telling what to draw, and nothing is. */
  isDecided: boolean
  /** The landing page that people see and use while the app behind it still loads. */
  landing: { texts: LandingTexts; chosen: WayIn | null; isTouched?: boolean } | null
  /** Null until it has loaded. */
  app: ReactElement | null
}

/** What stands on the screen before the app does. */
export const launch = createStore<LaunchState>({ isDecided: false, landing: null, app: null })
