import { createContext, type RefObject } from 'react'
import type { AppDispatch } from './AppAction'
import type { AppPhase } from './AppPhase'

export type AppState = {
  phase: AppPhase
  dispatch: AppDispatch
  /** In an effect that follows a new phase, the one before it. */
  prevPhaseRef: RefObject<AppPhase | null>
}

export const AppStateContext = createContext<AppState | null>(null)
