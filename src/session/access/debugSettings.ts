import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import { createDeviceStorage } from '@/storage/createDeviceStorage'
import { createStore } from '@/storage/createStore'
import { inOrder } from '@/storage/inOrder'
import { HttpLogLevel } from '@/transport/http/httpLoggerConfig'
import { isEqualByValue } from '@/utils/isEqualByValue'

/** Per-device settings, shared by all users. Outside the debug screens only `testMode` is ever set. */
export type DebugSettingsRecord = {
  /** The app works with the account's test data. */
  testMode: boolean
  /** Makes the next account load fail, which resets it. */
  failNextFetchAccount: boolean
  randomlyFailRequests: boolean
  networkLogLevel: HttpLogLevel
  simulateReader: boolean
  /** Makes the next response count as a rejected app version, which resets it. */
  failMinimumVersionValidation: boolean
  enableAnalyticsLogging: boolean
  useNewUI: boolean
  useNewUIMirrelTab: boolean
  dsNativeBottomSheetDimming: boolean
  dsNativeBottomSheetHideSettingsButton: boolean
}

const defaults: DebugSettingsRecord = {
  testMode: false,
  failNextFetchAccount: false,
  randomlyFailRequests: false,
  networkLogLevel: HttpLogLevel.BASIC,
  simulateReader: false,
  failMinimumVersionValidation: false,
  enableAnalyticsLogging: false,
  useNewUI: false,
  useNewUIMirrelTab: false,
  dsNativeBottomSheetDimming: false,
  dsNativeBottomSheetHideSettingsButton: true,
}

const optionalSwitch = z.boolean().optional()

// Older versions stored fewer fields.
const storedForm = z.object({
  testMode: z.boolean(),
  failNextFetchAccount: z.boolean(),
  randomlyFailRequests: z.boolean(),
  networkLogLevel: z.enum(HttpLogLevel).optional(),
  simulateReader: optionalSwitch,
  failMinimumVersionValidation: optionalSwitch,
  enableAnalyticsLogging: optionalSwitch,
  useNewUI: optionalSwitch,
  useNewUIMirrelTab: optionalSwitch,
  dsNativeBottomSheetDimming: optionalSwitch,
  dsNativeBottomSheetHideSettingsButton: optionalSwitch,
})

const storage = createDeviceStorage('debug_settings', storedForm)
const store = createStore(defaults)
const queue = inOrder()

/** Changes that may not have reached the storage yet: a load must not undo them. */
let unsaved: Partial<DebugSettingsRecord> = {}

export const getDebugSettings = () => store.getState()

export const useDebugSettings = () => store.useSelector((settings) => settings)

/** Code that can run without the app's start-up (a background task) calls this before it reads the settings. */
export function initDebugSettingsFromStorage(): Promise<void> {
  // Queued with the saves: a read during a save would bring the old record back.
  return queue(load)
}

async function load(): Promise<void> {
  try {
    const stored = await storage.read(defaults)
    AppLogger.log('debugSettings:', stored)
    show({ ...defaults, ...stored, ...unsaved })
  } catch (error) {
    AppLogger.error('Error loading debug settings from storage:', error)
    show({ ...defaults, ...unsaved })
  }
}

/** Nearly every screen reads the settings, and must not render again for a load that changed none. */
function show(settings: DebugSettingsRecord): void {
  if (!isEqualByValue(settings, store.getState())) store.set(settings)
}

/** Takes effect at once; resolves when it is saved. */
export function setDebugSettings(partial: Partial<DebugSettingsRecord>): Promise<void> {
  unsaved = { ...unsaved, ...partial }
  const settings = { ...store.getState(), ...partial }
  AppLogger.log('Setting debugSettings:', settings)
  store.set(settings)
  return queue(save)
}

async function save(): Promise<void> {
  const saving = unsaved
  const settings = store.getState()
  try {
    if (JSON.stringify(settings) === JSON.stringify(defaults)) await storage.remove()
    else await storage.update(settings)
    if (unsaved === saving) unsaved = {}
  } catch (error) {
    AppLogger.error('Error saving debug settings to storage:', error)
  }
}
