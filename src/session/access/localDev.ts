/*
 * Keeps one on/off switch in device storage and mirrors it in a store for React.
 */
import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import { createDeviceStorage } from '@/storage/createDeviceStorage'
import { createStore } from '@/storage/createStore'

const storage = createDeviceStorage('local_dev', z.boolean())
/**
 * Undefined until the first load or change; the hook reports that as false.
 */
const store = createStore<boolean | undefined>(undefined)

export async function initLocalDevFromStorage(): Promise<void> {
  try {
    const isOn = await storage.read(false)
    AppLogger.log(`localDev: ${isOn}`)
    store.set(isOn)
  } catch {
    AppLogger.log('localDev: false (default)')
    store.set(false)
  }
}

/** Rejects if the storage fails, and then changes nothing. */
export async function setLocalDev(isOn: boolean): Promise<void> {
  AppLogger.log(`Setting localDev: ${isOn}`)
  // Off is stored as no value at all, which the load reads as false.
  if (isOn) await storage.update(true)
  else await storage.remove()
  store.set(isOn)
}

export const useLocalDev = () => store.useSelector((isOn) => isOn ?? false)
