import type { WayIn } from '@/session/signIn/LandingPage'
import { launch } from './launch'

/** Call it when the app itself has something to show. Answers which way in the person has chosen meanwhile. */
export function endEarlyLanding(): WayIn | null {
  const { landing, ...state } = launch.getState()
  if (landing) launch.set({ ...state, landing: null })
  return landing?.chosen ?? null
}
