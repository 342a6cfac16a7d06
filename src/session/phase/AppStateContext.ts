import { createContext, type RefObject, useContext } from 'react'
import type { AppDispatch } from './AppAction'
import type { AppPhase } from './AppPhase'

export type AppState = {
  phase: AppPhase
  dispatch: AppDispatch
  /** The previous phase, when read in an effect that runs after a phase change. */
  prevPhaseRef: RefObject<AppPhase | null>
}

export const AppStateContext = createContext<AppState | null>(null)

export function useAppState(): AppState {
  const state = useContext(AppStateContext)
  if (!state) throw new Error('useAppState must be used within AppStateProvider')
  return state
}

export const useAppDispatch = (): AppDispatch => useAppState().dispatch

export const useAppPhase = (): AppPhase => useAppState().phase

/** The same `dispatch` without the phase: its readers do not render when the phase changes. */
export const AppDispatchContext = createContext<AppDispatch>(() => undefined)

export const useOptionalAppDispatch = (): AppDispatch => useContext(AppDispatchContext)

export const useOptionalAppPhase = (): AppPhase | null => useContext(AppStateContext)?.phase ?? null
