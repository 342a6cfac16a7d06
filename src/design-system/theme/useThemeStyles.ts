import { useTheme } from './useTheme'

export type ThemeStyles<T> = { readonly light: T; readonly dark: T }

/** Call once at module level, so that each theme's style sheet is built once and never during render. */
export function getThemeStyles<T>(createStyles: (isDark: boolean) => T): ThemeStyles<T> {
  return { light: createStyles(false), dark: createStyles(true) }
}

export function useThemeStyles<T>(styles: ThemeStyles<T>): T {
  return styles[useTheme().theme]
}
