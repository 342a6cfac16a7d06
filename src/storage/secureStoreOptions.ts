import { applicationId } from 'expo-application'
import type { SecureStoreOptions } from '@/platform/secureStore.types'

export const APP_GROUP =
  applicationId === 'com.zorvak.tillbook' ? 'group.com.zorvak.tillbook' : 'group.com.zorvak.tillbook.debug'

/** How the app opens its secure items. An item is only found again under the options it was written with. */
export const secureStoreOptions: SecureStoreOptions = {
  accessGroup: APP_GROUP,
  accessible: 'afterFirstUnlockThisDeviceOnly',
}
