/*
 * Gives a component the app's dispatch, and throws outside the provider.
 */
import type { AppDispatch } from './AppAction'
import { useAppState } from './useAppState'

export const useAppDispatch = (): AppDispatch => useAppState().dispatch
