import { createContext, useContext } from 'react'
import type { Monitor } from './Monitor'

export const PerformanceMonitorContext = createContext<Monitor | null>(null)

/** The nearest monitor, or null outside one. */
export const usePerformanceMonitor = () => useContext(PerformanceMonitorContext)
