/**
 * Gives the shadow string for a token; the medium one layers two shadows.
 */
const shadows = {
  'shadow.small': '0px 1px 2px rgba(26, 44, 68, 0.12)',
  'shadow.medium': '0px 2px 4px rgba(26, 44, 68, 0.06), 0px 8px 24px rgba(26, 44, 68, 0.14)',
}

export function wispShadow(token: keyof typeof shadows): string {
  return shadows[token]
}
