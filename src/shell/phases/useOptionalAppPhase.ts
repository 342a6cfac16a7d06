/*
 * Gives a component the current phase, or null where there is no provider.
 */
import { useContext } from 'react'
import type { AppPhase } from './AppPhase'
import { AppStateContext } from './AppStateContext'

export const useOptionalAppPhase = (): AppPhase | null => useContext(AppStateContext)?.phase ?? null
