import type { ReactNode } from 'react'
import { OverrideThemeContext, type ThemeName } from './useTheme'

type OverrideThemeProviderProps = { theme?: ThemeName | null; children?: ReactNode }

/** Forces a theme on its subtree; without one, the subtree follows the app. */
export function OverrideThemeProvider({ theme, children }: OverrideThemeProviderProps) {
  return <OverrideThemeContext value={theme}>{children}</OverrideThemeContext>
}
