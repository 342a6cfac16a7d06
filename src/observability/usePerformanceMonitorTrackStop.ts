import { usePerformanceMonitor } from './performance/PerformanceMonitorContext'

const noStop = (_key: string): void => {}

/** Ends the track that was begun under the same key; a second end changes nothing. */
export const usePerformanceMonitorTrackStop = () => usePerformanceMonitor()?.trackStop ?? noStop
