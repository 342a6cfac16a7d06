/*
 * Holds one context for the app's theme and one for a forced theme, with a hook that throws when
 * the app's theme is absent.
 */
import { createContext, useContext } from 'react'

export type ThemeName = 'light' | 'dark'
export type ThemeState = { readonly theme: ThemeName; readonly isDark: boolean }

export const ThemeContext = createContext<ThemeState | null>(null)
export const OverrideThemeContext = createContext<ThemeName | null | undefined>(undefined)

export function useThemeState(): ThemeState {
  const state = useContext(ThemeContext)
  if (!state) throw new Error('useTheme must be used within a ThemeProvider')
  return state
}
