/*
 * Describes the metrics calls that comms code makes, and supplies an implementation that discards
 * them all.
 */
import type { Tags } from '../sinks'

export type CommsMetrics = {
  increment: (name: string, tags?: Tags) => void
  gauge: (name: string, duration: number, tags?: Tags) => void
  set: (name: string, value: unknown, tags?: Tags) => void
}

export const noopMetrics: CommsMetrics = { increment: () => {}, gauge: () => {}, set: () => {} }
