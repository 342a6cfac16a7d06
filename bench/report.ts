import { appendFileSync, mkdirSync, readFileSync, rmSync } from 'node:fs'
import { dirname, join } from 'node:path'

/** One claim about speed: what we take against what a baseline takes in the same run. */
export type Line = {
  what: string
  ours: number
  baseline?: number
  unit: string
  /** The limit of the ratio; without a baseline, of our own figure. */
  atMost?: number
  /** Printed under the line. */
  details?: string[]
  /** Printed under the line; each misses the claim, whatever the figure. */
  faults?: string[]
}

const file = join(__dirname, '../.cache/bench/lines.jsonl')

/** Measurements that run under Jest hand their lines over through a file. */
export function report(line: Line): void {
  mkdirSync(dirname(file), { recursive: true })
  appendFileSync(file, `${JSON.stringify(line)}\n`)
}

export function takeReported(): Line[] {
  try {
    const lines = readFileSync(file, 'utf8').trim().split('\n')
    return lines.map((line) => JSON.parse(line) as Line)
  } catch {
    return []
  } finally {
    rmSync(file, { force: true })
  }
}

export const median = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[numbers.length >> 1] ?? 0
