import { type ReactNode, useMemo } from 'react'
import { useColorScheme } from '@/platform/colorScheme'
import { useAppearance } from '@/security/reauth/useAppearance'
import { resolveTheme } from './resolveTheme'
import { ThemeContext } from './useTheme'

export function ThemeProvider({ children }: { children?: ReactNode }) {
  const theme = resolveTheme(useAppearance(), useColorScheme())
  // Everything that draws reads this record: it may only change when the theme does.
  const state = useMemo(() => ({ theme, isDark: theme === 'dark' }), [theme])
  return <ThemeContext value={state}>{children}</ThemeContext>
}
