import { randomUUID } from 'expo-crypto'
import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import { SharedPreferences } from '@/platform/sharedPreferences'
import { createDeviceStorage } from '@/storage/createDeviceStorage'

// The previous app's storage location, so that the phone keeps its id after the upgrade.
const file = 'nonuser'
const key = 'pref_unique_id'

const copy = createDeviceStorage('android_device_pref_unique_id', z.string())

let lsid: string | null = null

/** A random id of this installation. Null where the SharedPreferences module is unavailable. */
export async function getLsid(): Promise<string | null> {
  if (lsid) return lsid
  if (!SharedPreferences) {
    AppLogger.error('SharedPreferencesModule not found, skipping LSID')
    return null
  }
  lsid = SharedPreferences.getString(file, key, false) || createLsid()
  return lsid
}

function createLsid(): string {
  const id = randomUUID()
  SharedPreferences?.putString(file, key, id, false, false)
  copy.update(id).catch(() => undefined)
  return id
}
