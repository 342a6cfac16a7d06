/*
 * Passes the name and argument of each call to `recordCall`, and contacts no ad service itself.
 */
import type { AdServices } from './adServices.types'
import { recordCall } from './recordCall'

export const adServices: AdServices = {
  updateConversion: async (kind) => recordCall('adServices', 'updateConversion', kind),
  logAppEvent: async (name) => recordCall('adServices', 'logAppEvent', name),
}
