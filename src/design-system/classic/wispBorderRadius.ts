/**
 * Turns a border radius token into its number; a plain number passes through, so callers can give
 * either.
 */
const radii = {
  'border.radius.none': 0,
  'border.radius.xsmall': 4,
  'border.radius.small': 6,
  'border.radius.medium': 8,
  'border.radius.large': 12,
  'border.radius.rounded': 9999,
}

export type WispBorderRadiusToken = keyof typeof radii

export function wispBorderRadius(token: WispBorderRadiusToken | number): number {
  return typeof token === 'number' ? token : radii[token]
}
