import type { MeasurementState } from './MeasurementState'

/** The running measurements, by the uuid of their monitor. */
export const monitorStates = new Map<string, MeasurementState>()
