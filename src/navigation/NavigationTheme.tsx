import { DefaultTheme, ThemeProvider } from 'expo-router'
import { type ReactNode, useMemo } from 'react'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'

/** Applies our colours to what the navigators render themselves, such as the line below a header. */
export function NavigationTheme({ children }: { children: ReactNode }) {
  const { isDark } = useTheme()
  // Memoized: a new theme re-renders every navigator and header.
  const theme = useMemo(() => {
    const surface = wispColor('color.background.surface', isDark)
    const colors = {
      primary: wispColor('color.text.action.primary', isDark),
      background: surface,
      card: surface,
      text: wispColor('color.text.emphasized', isDark),
      border: wispColor('color.border', isDark),
      notification: wispColor('color.icon.feedback.critical', isDark),
    }
    return { ...DefaultTheme, dark: isDark, colors }
  }, [isDark])
  return <ThemeProvider value={theme}>{children}</ThemeProvider>
}
