import type { AdServices } from './adServices.types'

/** No-ops: Android has none of these services. */
export const adServices: AdServices = {
  updateConversion: async () => undefined,
  logAppEvent: async () => undefined,
}
