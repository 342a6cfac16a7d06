/**
 * Decides from recent reload times whether a page is reloading in a burst. The function keeps no
 * state: the caller must pass the returned memory to the next call.
 */
const window = 3000
const threshold = 3
const cooldown = 5000

export type ReloadMemory = { reloads: readonly number[]; lastBurst: number | null }

export type ReloadVerdict =
  | { kind: 'calm' }
  | { kind: 'cooldown'; sinceLastBurst: number }
  | { kind: 'burst'; count: number; seconds: number }

export const noReloads: ReloadMemory = { reloads: [], lastBurst: null }

/** Whether a page that reloads at `now` does so suspiciously often. Times are in milliseconds. */
export function detectReloadBurst(
  { reloads: earlier, lastBurst }: ReloadMemory,
  now: number,
): [ReloadVerdict, ReloadMemory] {
  const reloads = [...earlier, now].filter((time) => time >= now - window)
  const memory = { reloads, lastBurst }
  if (reloads.length < threshold) return [{ kind: 'calm' }, memory]
  if (lastBurst !== null && now - lastBurst < cooldown) {
    return [{ kind: 'cooldown', sinceLastBurst: now - lastBurst }, memory]
  }
  // Reloads at 0, 1000 and 2500 give a count of 3 and 2.5 seconds. The list then starts empty, so
  // these reloads are not counted again.
  const seconds = (now - (reloads[0] ?? now)) / 1000
  return [
    { kind: 'burst', count: reloads.length, seconds },
    { reloads: [], lastBurst: now },
  ]
}
