import { type ReactNode, useMemo } from 'react'
import { useColorScheme } from '@/platform/colorScheme'
import { resolveTheme } from './resolveTheme'
import { useAppearance } from './useAppearance'
import { ThemeContext } from './useTheme'

export function ThemeProvider({ children }: { children?: ReactNode }) {
  const theme = resolveTheme(useAppearance(), useColorScheme())
  // Memoized: every themed component reads this context, so it must change only when the theme does.
  const state = useMemo(() => ({ theme, isDark: theme === 'dark' }), [theme])
  return <ThemeContext value={state}>{children}</ThemeContext>
}
