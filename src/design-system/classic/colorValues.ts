const channel = String.raw`\s*(\d+(?:\.\d+)?)\s*`
const rgbaPattern = new RegExp(String.raw`^rgba?\(${channel},${channel},${channel}(?:,${channel})?\)$`)

/** For native views and libraries that want hex; the alpha is dropped. */
export function rgbaToHex(color: string): string {
  const match = rgbaPattern.exec(color)
  if (!match) throw new Error(`Invalid RGBA string format: ${color}`)
  const toHex = (value: string) =>
    Math.min(255, Math.round(Number(value)))
      .toString(16)
      .padStart(2, '0')
  return `#${match.slice(1, 4).map(toHex).join('')}`
}

/** Returns the colour unchanged unless it is in rgba() form. */
export function withAlpha(color: string, alpha: number): string {
  const parts = color.startsWith('rgba(') ? color.slice('rgba('.length, -1).split(',') : []
  if (parts.length !== 4) return color
  const clamped = Math.min(1, Math.max(0, alpha))
  return `rgba(${[...parts.slice(0, 3).map(Number), clamped].join(', ')})`
}
