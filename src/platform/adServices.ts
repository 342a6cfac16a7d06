import type { AdServices } from './adServices.types'

/** Android has none of these services, and there is nothing to report to. */
export const adServices: AdServices = {
  updateConversion: async () => undefined,
  logAppEvent: async () => undefined,
}
