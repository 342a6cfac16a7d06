export type TextEdit = {
  start: number
  /** How many characters went away. */
  removed: number
  inserted: string
}

/** The one piece in which two texts differ. */
export function findTextEdit(before: string, after: string): TextEdit {
  const shorter = Math.min(before.length, after.length)
  let start = 0
  while (start < shorter && before[start] === after[start]) start++
  let end = 0
  while (end < shorter - start && before.at(-1 - end) === after.at(-1 - end)) end++
  return { start, removed: before.length - start - end, inserted: after.slice(start, after.length - end) }
}
