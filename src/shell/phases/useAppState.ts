/*
 * Reads the app state from its context and throws without a provider, so callers need not handle a
 * missing state.
 */
import { useContext } from 'react'
import { type AppState, AppStateContext } from './AppStateContext'

export function useAppState(): AppState {
  const state = useContext(AppStateContext)
  if (!state) throw new Error('useAppState must be used within AppStateProvider')
  return state
}
