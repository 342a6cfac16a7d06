import { notifications } from '@/platform/notifications'
import { inOrder } from '@/storage/inOrder'
import { unregistrationDueStorage } from '@/storage/pushStorages'

// Also keeps a late unregistration from ending the next user's registration, which waits for its turn.
const inTurn = inOrder()

async function unregister(): Promise<void> {
  await notifications.unregister()
  await unregistrationDueStorage.remove()
}

/** Ends the pushes to this phone. Rejects without a connection on Android, and then remains to be finished. */
export const unregisterPhone = (): Promise<void> =>
  inTurn(async () => {
    // A full storage must not keep the pushes coming.
    await Promise.allSettled([unregistrationDueStorage.update(true)])
    await unregister()
  })

/** Repeats an unregistration that failed or that the app's end interrupted. Rejects if it fails again. */
export const finishUnregistration = (): Promise<void> =>
  inTurn(async () => {
    if (await unregistrationDueStorage.read(false)) await unregister()
  })
