import { z } from 'zod'
import { chartFilterIds } from '@/charts/time/chartTime'
import { createDeviceStorage } from '../createDeviceStorage'

/** The chart range chosen in the previous app, until the first account without a range of its own takes it. */
export const MIGRATED_GRAPH_FILTER_KEY = 'migrated_graph_filter'

export const migratedGraphFilterStorage = createDeviceStorage(
  MIGRATED_GRAPH_FILTER_KEY,
  z.enum(chartFilterIds),
)
