import type { MeasurementState } from './performance/MeasurementState'
import { monitorStates } from './performance/monitorStates'
import { usePerformanceMonitor } from './performance/PerformanceMonitorContext'

/** Reads the nearest monitor's running measurement; undefined while there is none. */
export function usePerformanceMonitorState(): () => MeasurementState | undefined {
  const monitor = usePerformanceMonitor()
  return () => (monitor ? monitorStates.get(monitor.uuid) : undefined)
}
