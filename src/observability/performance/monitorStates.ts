import type { MeasurementState } from './MeasurementState'
import type { MeasurementRecord } from './summarizeMeasurement'

/** The running measurements, by the uuid of their monitor. */
export const monitorStates = new Map<string, MeasurementState>()

type Listener = (record: MeasurementRecord) => void

const listeners = new Set<Listener>()

/** Tells developer tools and tests of every measurement that ends. */
export function onMeasurementEnd(listener: Listener): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const announceMeasurementEnd = (record: MeasurementRecord) =>
  listeners.forEach((listener) => listener(record))
