/*
 * Lets an explicit light or dark choice win over the system's scheme, and falls back to light when
 * neither names a theme.
 */
import type { ThemeName } from './useTheme'

const isThemeName = (value: unknown): value is ThemeName => value === 'light' || value === 'dark'

export function resolveTheme(appearance: string, systemScheme: string | null | undefined): ThemeName {
  if (isThemeName(appearance)) return appearance
  return isThemeName(systemScheme) ? systemScheme : 'light'
}
