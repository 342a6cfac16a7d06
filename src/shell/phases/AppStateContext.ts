import { createContext, type RefObject } from 'react'
import type { AppDispatch } from './AppAction'
import type { AppPhase } from './AppPhase'

export type AppState = {
  phase: AppPhase
  dispatch: AppDispatch
  /** The phase drawn before this one, for callbacks that ask where the app came from. */
  prevPhaseRef: RefObject<AppPhase | null>
}

export const AppStateContext = createContext<AppState | null>(null)
