/*
 * Works out the theme that a component sees: its own argument first, then the nearest override,
 * then the app's theme. The app's theme is read first and must exist, so a component outside
 * `ThemeProvider` throws even if a theme is forced.
 */
import { createContext, useContext, useMemo } from 'react'
import { type DSSemanticColors, dsSemanticColors } from '../tokens2026/dsSemanticColors'

export type ThemeName = 'light' | 'dark'
export type ThemeState = { readonly theme: ThemeName; readonly isDark: boolean }

export const ThemeContext = createContext<ThemeState | null>(null)
export const OverrideThemeContext = createContext<ThemeName | null | undefined>(undefined)

export function useThemeState(): ThemeState {
  const state = useContext(ThemeContext)
  if (!state) throw new Error('useTheme must be used within a ThemeProvider')
  return state
}

export function useTheme(forced?: ThemeName): ThemeState {
  const state = useThemeState()
  const override = useContext(OverrideThemeContext)
  // With `||`, null and undefined both fall through to the next source.
  const theme = forced || override || state.theme
  // Sets `isDark` again after the spread, which would otherwise carry over the app's value.
  // Callers get the same object until the state or theme changes.
  return useMemo(() => ({ ...state, theme, isDark: theme === 'dark' }), [state, theme])
}

/** The 2026 colours of the current theme. */
export function useSemanticColors(): DSSemanticColors {
  return dsSemanticColors[useTheme().theme]
}
