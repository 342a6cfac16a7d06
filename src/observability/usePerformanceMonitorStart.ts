import { usePerformanceMonitor } from './performance/PerformanceMonitorContext'

const noStart = (_reason: string): void => {}

/** Begins a new measurement of the nearest monitor, for example when a filter changes. */
export const usePerformanceMonitorStart = () => usePerformanceMonitor()?.start ?? noStart
