/** A non-cryptographic hash of ten hex digits, for use as a label. */
export function hashText(text: string): string {
  let high = 0x9dc5
  let low = 0x811c9dc5
  for (let index = 0; index < text.length; index++) {
    const code = text.charCodeAt(index)
    low = Math.imul(low ^ code, 0x01000193)
    high = Math.imul(high ^ code, 0x85ebca6b) ^ (low >>> 13)
  }
  return digits(high).slice(-2) + digits(low)
}

const digits = (value: number) => (value >>> 0).toString(16).padStart(8, '0')
