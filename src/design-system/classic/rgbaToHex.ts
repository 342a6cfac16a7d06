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
