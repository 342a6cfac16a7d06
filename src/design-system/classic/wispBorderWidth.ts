/**
 * Looks up a border width by its token; a number comes back unchanged.
 */
const widths = { 'border.width.small': 1, 'border.width.medium': 2, 'border.width.large': 4 }

export type WispBorderWidthToken = keyof typeof widths

export function wispBorderWidth(token: WispBorderWidthToken | number): number {
  return typeof token === 'number' ? token : widths[token]
}
