import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

/** What our code takes against what a baseline takes in the same run. Its limit stands in `limits.ts`. */
export type Line = {
  what: string
  ours: number
  baseline?: number
  unit: string
  /** Printed under the line. */
  details?: string[]
  /** Printed under the line; each misses the claim, whatever the figure. */
  faults?: string[]
}

const file = join(__dirname, '../.cache/bench/line.json')

/** Measurements that run under Jest hand their line over through a file. */
export function report(line: Line): void {
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, JSON.stringify(line))
}

export function takeReported(): Line {
  const line = JSON.parse(readFileSync(file, 'utf8')) as Line
  rmSync(file)
  return line
}

/** Milliseconds on a clock that Jest's set-up does not round. */
export const now = () => Number(process.hrtime.bigint()) / 1e6

export function time(act: () => void): number {
  const start = now()
  act()
  return now() - start
}

type Measure = () => number | Promise<number>

/**
 * Measures both in turn, so that whatever else the machine does falls on both. A fifth of the rounds warms up. Of the
 * rest it takes the lower quartile, since a disturbance only ever makes a round slower.
 */
export async function compare(rounds: number, measureOurs: Measure, measureBaseline: Measure) {
  const ours: number[] = []
  const baseline: number[] = []
  for (let round = 0; round < rounds; round++) {
    ours.push(await measureOurs())
    baseline.push(await measureBaseline())
  }
  const warmUp = Math.ceil(rounds / 5)
  return { ours: lowerQuartile(ours.slice(warmUp)), baseline: lowerQuartile(baseline.slice(warmUp)) }
}

export const lowerQuartile = (numbers: number[]) =>
  numbers.toSorted((a, b) => a - b)[numbers.length >> 2] ?? NaN
