import { useTheme } from './useTheme'

export type ThemeStyles<T> = { readonly light: T; readonly dark: T }

/** Call once when the module loads: a style sheet is built once a theme, never while drawing. */
export function getThemeStyles<T>(createStyles: (isDark: boolean) => T): ThemeStyles<T> {
  return { light: createStyles(false), dark: createStyles(true) }
}

export function useThemeStyles<T>(styles: ThemeStyles<T>): T {
  return styles[useTheme().theme]
}
