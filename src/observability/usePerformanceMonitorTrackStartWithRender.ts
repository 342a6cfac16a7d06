import type { TrackStart } from './performance/Monitor'
import { usePerformanceMonitor } from './performance/PerformanceMonitorContext'

const noTrack: TrackStart = () => () => {}

/** Like `usePerformanceMonitorTrackStart`, for what is certain to be drawn: the monitor waits for that render too. */
export const usePerformanceMonitorTrackStartWithRender = (): TrackStart =>
  usePerformanceMonitor()?.trackStartWithRender ?? noTrack
