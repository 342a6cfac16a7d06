import { z } from 'zod'
import { chartFilterIds } from '@/charts/time/chartTime'
import { createDeviceStorage } from '../createDeviceStorage'

/** The chart range chosen in the previous app. Kept until the first account without its own range adopts it. */
export const MIGRATED_GRAPH_FILTER_KEY = 'migrated_graph_filter'

export const migratedGraphFilterStorage = createDeviceStorage(
  MIGRATED_GRAPH_FILTER_KEY,
  z.enum(chartFilterIds),
)
