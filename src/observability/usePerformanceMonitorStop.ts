import { usePerformanceMonitor } from './performance/PerformanceMonitorContext'

const noStop = (_reason: string): void => {}

/** Ends the nearest monitor's measurement now, whatever is still awaited. */
export const usePerformanceMonitorStop = () => usePerformanceMonitor()?.stop ?? noStop
