import { useContext, useMemo } from 'react'
import { OverrideThemeContext, type ThemeName, type ThemeState, useThemeState } from './themeContext'

export function useTheme(forced?: ThemeName): ThemeState {
  const state = useThemeState()
  const override = useContext(OverrideThemeContext)
  const theme = forced || override || state.theme
  return useMemo(() => ({ ...state, theme, isDark: theme === 'dark' }), [state, theme])
}
