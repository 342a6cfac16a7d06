/*
 * Gets the phone registered for pushes, asking for the permission on the way if needed. `run`
 * hands each step the `currentSignIn` of that moment, and steps compare it with the module's
 * current one after waiting, to notice a sign-out. A granted permission leads straight to
 * registration, an undecided one to the system's prompt, and a denied one at most to the app's own
 * dialog, whose confirmation leads to the prompt. Registration fetches a token, skips one that
 * equals the stored token, and otherwise sends it and stores it on success.
 */
import { useMemo } from 'react'
import { type Analytics, useAnalytics } from '@/analytics/useAnalytics'
import { AppLogger } from '@/observability/AppLogger'
import { onSessionChange } from '@/session/provider/sessionResets'
import { useRegisterDeviceTokenAction } from '@/session/records/operations/sessionActions'
import { createStore } from '@/storage/createStore'
import { pushTokenStorage } from '@/storage/pushStorages'
import { useLatest } from '@/utils/useLatest'
import {
  getPermissionStatus,
  hasSeenPermissionDialog,
  markPermissionDialogSeen,
  requestPermissions,
} from './pushPermissions'
import {
  devicePlatform,
  getPushToken,
  registerDeviceToken,
  type RegisterMutation,
} from './registerDeviceToken'

// Kept outside React: a switch of account or mode remounts the signed-in layout.
type SignIn = { hasStarted?: true; hasReportedFailure?: true; registration?: Promise<void> | undefined }
/**
 * `hasStarted` limits the start, and `hasReportedFailure` the token failure event, to one per
 * sign-in. `registration` is set only while one is running.
 */
let currentSignIn: SignIn = {}
const isDialogVisible = createStore(false)

onSessionChange((change) => {
  if (change !== 'signOut') return
  // A new object, not a cleared one: steps still running hold the old object, and see by its
  // identity that their sign-in is over.
  currentSignIn = {}
  isDialogVisible.reset()
})

export const useIsPermissionDialogVisible = (): boolean => isDialogVisible.useSelector(Boolean)

type Needs = { track: Analytics['track']; registerDeviceTokenMutation: RegisterMutation; signIn: SignIn }

const permission = { permission: 'post_notifications' }

export const storePushToken = (token: string): Promise<void> => pushTokenStorage.update(token)
export const getStoredPushToken = async (): Promise<string | undefined> =>
  (await pushTokenStorage.read('')) || undefined

async function register({ track, registerDeviceTokenMutation, signIn }: Needs): Promise<void> {
  const { token, benignErrorCode: code } = await getPushToken()
  if (code && !signIn.hasReportedFailure) {
    signIn.hasReportedFailure = true
    void track('push_notification.token_failed', { code, device_platform: devicePlatform })
  }
  if (!token) return
  // The token is stored below only after the server accepted it, so an equal one needs no second
  // request.
  if (token === (await getStoredPushToken())) {
    return AppLogger.debug('[PushNotifications] Token unchanged, skipping registration')
  }
  // A sign-out during the waits above ends it here, before the token is sent.
  if (signIn !== currentSignIn) return
  const { success, benignFailure } = await registerDeviceToken({
    pushToken: token,
    registerDeviceTokenMutation,
  })
  // Stored after a sign-out, the token would make the next user skip their own registration.
  if (signIn !== currentSignIn) return
  // A failure stores nothing, so the next return to the app tries again. A refusal, which has no
  // `benignFailure`, is not tracked.
  if (success) {
    await storePushToken(token)
    void track('push_notification.register_device')
  } else if (benignFailure) {
    const details = { reason: benignFailure, device_platform: devicePlatform }
    void track('push_notification.register_device_failed', details)
  }
}

/** Joins a registration that is already under way. */
function registerIfNeeded(needs: Needs): Promise<void> {
  const { signIn } = needs
  // Calls made meanwhile share this promise, and its rejection too. Clearing it at the end lets a
  // later call start afresh.
  signIn.registration ??= register(needs).finally(() => (signIn.registration = undefined))
  return signIn.registration
}

async function registerAfterReturn(needs: Needs): Promise<void> {
  if (!(await getStoredPushToken())) await registerIfNeeded(needs)
}

async function requestAndRegister(needs: Needs): Promise<void> {
  void needs.track('permissions.requested', permission)
  const isGranted = (await requestPermissions()).status === 'granted'
  void needs.track(isGranted ? 'permissions.granted' : 'permissions.denied', permission)
  if (isGranted) await registerIfNeeded(needs)
}

async function requestPermissionsAndRegister(needs: Needs): Promise<void> {
  const { signIn } = needs
  if (signIn.hasStarted) return
  // Set before the first await, so that a second call in the meantime stops above. A failure does
  // not unset it.
  signIn.hasStarted = true
  AppLogger.debug('[PushNotifications] Initializing...')
  const { status, canAskAgain } = await getPermissionStatus()
  if (status === 'granted') return registerIfNeeded(needs)
  if (status === 'undetermined') return requestAndRegister(needs)
  if (!canAskAgain || (await hasSeenPermissionDialog()) || signIn !== currentSignIn) return
  // Recorded before the dialog appears, so closing the app while it is open does not bring it
  // back.
  await markPermissionDialogSeen()
  void needs.track('permissions.dialog.viewed', permission)
  // Not simply `true`: a sign-out during the write has already reset the dialog, and this must not
  // show it again.
  isDialogVisible.set(signIn === currentSignIn)
}

/** The steps that get this phone registered for pushes. They keep their identity, and log their own failures. */
export function usePushRegistration() {
  const { track } = useAnalytics()
  const mutation = useLatest(useRegisterDeviceTokenAction())
  return useMemo(() => {
    // Reads the sign-in and the mutation when a step is called, not when the memo was made.
    const run = (step: (needs: Needs) => Promise<void>) =>
      void step({ track, registerDeviceTokenMutation: mutation.current, signIn: currentSignIn }).catch(
        (error: unknown) => AppLogger.error('[PushNotifications] Failed to set up notifications:', error),
      )
    return {
      /** Acts once per sign-in. */
      start: () => run(requestPermissionsAndRegister),
      registerIfNeeded: () => run(registerIfNeeded),
      /** Repeats a registration that failed, such as for lack of a connection. */
      registerAfterReturn: () => run(registerAfterReturn),
      confirmDialog: () => {
        isDialogVisible.set(false)
        run(requestAndRegister)
      },
      dismissDialog: () => {
        isDialogVisible.set(false)
        void track('permissions.dialog.canceled', permission)
      },
    }
  }, [track, mutation])
}
