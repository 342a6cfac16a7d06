type EventTable = Record<string, { viewed?: string; events?: Record<string, string> }>

const tableOf =
  (_namespace: string) =>
  <const Table extends EventTable>(table: Table): Table =>
    table

/** Declares a feature's event names. They are written out in full, so that a search for one finds it. */
export const defineAnalyticsFor = tableOf

export const defineMetricsFor = tableOf
