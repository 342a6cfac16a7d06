import { z } from 'zod'
import { createDeviceStorage } from '@/storage/createDeviceStorage'

export const installIdStorage = createDeviceStorage('attribution_install_id', z.uuid())

export const skanFirstLaunchStorage = createDeviceStorage(
  'attribution_skan_first_launch_state',
  z.object({ sent: z.boolean() }),
)

export const appleAdsStorage = createDeviceStorage(
  'attribution_apple_ads_state',
  z.object({
    completed: z.boolean(),
    pendingToken: z.string().nullish(),
    pendingTimestamp: z.number().nullish(),
  }),
)

/** Whether a login on this device has been reported, or permanently rejected by the server. */
export const loginTrackedStorage = createDeviceStorage(
  'attribution_login_tracked',
  z.object({ tracked: z.boolean() }),
)
