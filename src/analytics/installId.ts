import { randomUUID } from 'expo-crypto'
import { AppLogger } from '@/observability/AppLogger'
import { installIdStorage } from './attributionStorages'

let installId: Promise<string> | undefined

/** A random id for this installation. Survives sign-outs but not a reinstall. Never rejects. */
export function getInstallId(): Promise<string> {
  // Share one promise, or two concurrent first calls would create two ids.
  installId ??= installIdStorage.read().catch(makeInstallId)
  return installId
}

async function makeInstallId(): Promise<string> {
  const made = randomUUID()
  try {
    await installIdStorage.update(made)
  } catch (error) {
    AppLogger.warn('[Attribution] Failed to persist install ID', error)
  }
  return made
}

export async function forgetInstallId(): Promise<void> {
  installId = undefined
  await installIdStorage.remove()
}
