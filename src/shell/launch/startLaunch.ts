import { AppState } from 'react-native'
import { launchSplash } from '@/platform/launchSplash'
import { secureStore } from '@/platform/secureStore'
import { SecureStorageKeys } from '@/storage/keyNames'
import { hasPreviousApp } from '@/storage/migration/hasPreviousApp'
import { secureStoreOptions } from '@/storage/secureStoreOptions'
import { launch } from './launch'
import { loadLandingTexts } from './loadLandingTexts'

/**
 * Loading the app takes most of a start. Whoever is not signed in gets the landing page before that: they have nothing
 * else to wait for.
 */
export async function startLaunch(): Promise<void> {
  launchSplash.keep()
  // Woken for a task in the background. The phone drops a task that is not defined when this call returns, and on a
  // phone an import runs at once. An iPhone that a person opens the app on often still says "inactive" here.
  if (AppState.currentState === 'background') return loadApp()
  const landing = await prepareLanding()
  launch.set({ ...launch.getState(), isDecided: true, landing })
  if (landing) await nextFrame()
  await loadApp()
}

async function prepareLanding() {
  try {
    if (await secureStore.hasItem(SecureStorageKeys.sessionAPIKey, secureStoreOptions)) return null
    if (await hasPreviousApp()) return null
    return { texts: await loadLandingTexts(), chosen: null }
  } catch {
    // The app finds the same trouble, and has more ways to deal with it.
    return null
  }
}

async function loadApp(): Promise<void> {
  try {
    const { app } = await import('./app')
    launch.set({ ...launch.getState(), isDecided: true, app })
  } catch (error) {
    // Not a rejection, which might pass unseen.
    setTimeout(() => {
      throw error
    })
  }
}

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
