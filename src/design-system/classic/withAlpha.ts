/** Any colour that is not written as rgba comes back unchanged. */
export function withAlpha(color: string, alpha: number): string {
  const parts = color.startsWith('rgba(') ? color.slice('rgba('.length, -1).split(',') : []
  if (parts.length !== 4) return color
  const clamped = Math.min(1, Math.max(0, alpha))
  return `rgba(${[...parts.slice(0, 3).map(Number), clamped].join(', ')})`
}
