import type { MeasurementState } from './performance/MeasurementState'
import type { TrackStart } from './performance/Monitor'
import { monitorStates } from './performance/monitorStates'
import { usePerformanceMonitor } from './performance/PerformanceMonitorContext'

// Outside a monitor the hooks return functions that do nothing.
const ignore = (_reasonOrKey: string): void => {}
const noTrack: TrackStart = () => () => {}

/** Returns a function that restarts the nearest monitor's measurement, for example when a filter changes. */
export const usePerformanceMonitorStart = () => usePerformanceMonitor()?.start ?? ignore

/** Reads the nearest monitor's running measurement; undefined while there is none. */
export function usePerformanceMonitorState(): () => MeasurementState | undefined {
  const monitor = usePerformanceMonitor()
  return () => (monitor ? monitorStates.get(monitor.uuid) : undefined)
}

/** Returns a function that stops the nearest monitor's measurement, even with tracks pending. */
export const usePerformanceMonitorStop = () => usePerformanceMonitor()?.stop ?? ignore

/**
 * Returns a function that starts a track (work that the nearest monitor waits for) and returns a callback to end it.
 * The name is reported; the key is only used to look the track up and may contain anything.
 */
export const usePerformanceMonitorTrackStart = (): TrackStart =>
  usePerformanceMonitor()?.trackStart ?? noTrack

/** Like `usePerformanceMonitorTrackStart`, for work that always causes a render: the monitor waits for that too. */
export const usePerformanceMonitorTrackStartWithRender = (): TrackStart =>
  usePerformanceMonitor()?.trackStartWithRender ?? noTrack

/** Returns a function that ends the track with the given key. Ending a track twice is a no-op. */
export const usePerformanceMonitorTrackStop = () => usePerformanceMonitor()?.trackStop ?? ignore
