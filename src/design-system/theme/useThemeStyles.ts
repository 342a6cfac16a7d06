import type { ThemeStyles } from './getThemeStyles'
import { useTheme } from './useTheme'

export function useThemeStyles<T>(styles: ThemeStyles<T>): T {
  return styles[useTheme().theme]
}
