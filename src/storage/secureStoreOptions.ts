import { applicationId } from 'expo-application'
import type { SecureStoreOptions } from '@/platform/secureStore.types'

export const APP_GROUP =
  applicationId === 'com.zorvak.tillbook' ? 'group.com.zorvak.tillbook' : 'group.com.zorvak.tillbook.debug'

/** The options for the app's secure items. An item can only be read with the options it was written with. */
export const secureStoreOptions: SecureStoreOptions = {
  accessGroup: APP_GROUP,
  accessible: 'afterFirstUnlockThisDeviceOnly',
}
