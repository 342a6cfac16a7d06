/**
 * Maps the border radius, border width and shadow tokens to values that go into styles. The radius
 * and width functions also accept a number and return it unchanged, so a caller can pass a token
 * or its own size; a shadow can be asked for by token only.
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

const widths = { 'border.width.small': 1, 'border.width.medium': 2, 'border.width.large': 4 }

export type WispBorderWidthToken = keyof typeof widths

export function wispBorderWidth(token: WispBorderWidthToken | number): number {
  return typeof token === 'number' ? token : widths[token]
}

const shadows = {
  'shadow.small': '0px 1px 2px rgba(26, 44, 68, 0.12)',
  'shadow.medium': '0px 2px 4px rgba(26, 44, 68, 0.06), 0px 8px 24px rgba(26, 44, 68, 0.14)',
}

export function wispShadow(token: keyof typeof shadows): string {
  return shadows[token]
}
