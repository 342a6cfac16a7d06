import type { TrackStart } from './performance/Monitor'
import { usePerformanceMonitor } from './performance/PerformanceMonitorContext'

const noTrack: TrackStart = () => () => {}

/**
 * Begins a track, something that the nearest monitor waits for, and gives what ends it. The name is reported; the key
 * only finds the track again and may hold anything.
 */
export const usePerformanceMonitorTrackStart = (): TrackStart =>
  usePerformanceMonitor()?.trackStart ?? noTrack
