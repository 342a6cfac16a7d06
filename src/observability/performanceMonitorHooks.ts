import type { MeasurementState } from './performance/MeasurementState'
import type { TrackStart } from './performance/Monitor'
import { monitorStates } from './performance/monitorStates'
import { usePerformanceMonitor } from './performance/PerformanceMonitorContext'

// Outside a monitor the hooks return functions that do nothing.
const ignore = (_reasonOrKey: string): void => {}
const noTrack: TrackStart = () => () => {}

/** Begins a new measurement of the nearest monitor, for example when a filter changes. */
export const usePerformanceMonitorStart = () => usePerformanceMonitor()?.start ?? ignore

/** Reads the nearest monitor's running measurement; undefined while there is none. */
export function usePerformanceMonitorState(): () => MeasurementState | undefined {
  const monitor = usePerformanceMonitor()
  return () => (monitor ? monitorStates.get(monitor.uuid) : undefined)
}

/** Ends the nearest monitor's measurement now, whatever is still awaited. */
export const usePerformanceMonitorStop = () => usePerformanceMonitor()?.stop ?? ignore

/**
 * Begins a track, something that the nearest monitor waits for, and gives what ends it. The name is reported; the key
 * only finds the track again and may hold anything.
 */
export const usePerformanceMonitorTrackStart = (): TrackStart =>
  usePerformanceMonitor()?.trackStart ?? noTrack

/** Like `usePerformanceMonitorTrackStart`, for what is certain to be drawn: the monitor waits for that render too. */
export const usePerformanceMonitorTrackStartWithRender = (): TrackStart =>
  usePerformanceMonitor()?.trackStartWithRender ?? noTrack

/** Ends the track that was begun under the same key; a second end changes nothing. */
export const usePerformanceMonitorTrackStop = () => usePerformanceMonitor()?.trackStop ?? ignore
