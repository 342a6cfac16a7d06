/*
 * Gives a component the current app phase, and throws outside the provider.
 */
import type { AppPhase } from './AppPhase'
import { useAppState } from './useAppState'

export const useAppPhase = (): AppPhase => useAppState().phase
