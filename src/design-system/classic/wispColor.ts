/*
 * Finds a token's colour for the light or dark theme; each table entry holds light first, then
 * dark. An unknown or missing token gives undefined, not an error.
 */
import { type WispColorToken, wispColors } from './wispColors'

export type { WispColorToken }

export function isWispColor(value: unknown): value is WispColorToken {
  return typeof value === 'string' && Object.hasOwn(wispColors, value)
}

export function wispColor(token: WispColorToken, isDark: boolean): string
export function wispColor(token: string | undefined, isDark: boolean): string | undefined
export function wispColor(token: string | undefined, isDark: boolean): string | undefined {
  return isWispColor(token) ? wispColors[token][isDark ? 1 : 0] : undefined
}
