/*
 * Ties push notifications to the life of the component that uses the hook. On mount it installs
 * the listeners for tapped and received notifications, creates the notification channel and starts
 * the registration; each return to the app gives the registration another chance. The progress of
 * the registration and the dialog's visibility live in `pushRegistration`, so this hook triggers
 * and displays them but keeps no state of its own. The caller has to render the returned
 * `PermissionDialog`, or the explanation never appears.
 */
import { type ReactElement, useEffect, useEffectEvent } from 'react'
import { AppState } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import {
  configureForegroundHandler,
  setupNotificationReceivedListener,
  setupNotificationTapListener,
} from '@/navigation/pushNotifications/notificationListeners'
import {
  useIsPermissionDialogVisible,
  usePushRegistration,
} from '@/navigation/pushNotifications/pushRegistration'
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { AppLogger } from '@/observability/AppLogger'
import { notifications } from '@/platform/notifications'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import { message, useIntl } from '@wisp/intl'

const messages = {
  title: message({
    id: 'tillbook_app.push_notifications.android_permission_title',
    defaultMessage: 'Turn on notifications',
  }),
  merchantMessage: message({
    id: 'tillbook_app.push_notifications.android_permission_message',
    defaultMessage:
      'Receive updates on payments, customers, and more. You can update your preferences in Settings.',
  }),
  cardholderMessage: message({
    id: 'tillbook_app.push_notifications.cardholder_android_permission_message',
    defaultMessage: 'Receive updates on your card activity. You can update your preferences in Settings.',
  }),
  turnOn: message({
    id: 'tillbook_app.push_notifications.android_permission_turn_on',
    defaultMessage: 'Turn on',
  }),
  cancel: message({
    id: 'tillbook_app.push_notifications.android_permission_cancel',
    defaultMessage: 'Cancel',
  }),
}

/** Registers the phone for pushes and opens tapped ones. The dialog explains the permission to a user who refused it. */
export function usePushNotifications(): { PermissionDialog: ReactElement } {
  const intl = useIntl()
  const { track } = useAnalytics()
  const isCardholderOnly = useIsCardholderOnlyUser()
  const isDialogVisible = useIsPermissionDialogVisible()
  const { start, registerAfterReturn, confirmDialog, dismissDialog } = usePushRegistration()

  // The setup's return value becomes the effect's clean-up, so a new `track` replaces the listener
  // instead of adding a second one.
  useEffect(() => setupNotificationTapListener(track), [track])

  useEffect(() => {
    configureForegroundHandler()
    return setupNotificationReceivedListener(track)
  }, [track])

  // An effect event reads the latest `intl` without being a dependency. With `intl` in the list
  // below, a change of language would run that effect again and call `start` once more.
  const createChannel = useEffectEvent(() =>
    notifications
      .createChannel(intl.formatMessage(rootTabMessages.notifications))
      .catch((error: unknown) => AppLogger.error('[PushNotifications] Failed to create the channel:', error)),
  )
  useEffect(() => {
    // Not awaited, so the registration does not wait for the channel. A failure is caught and
    // logged inside `createChannel` and does not stop `start`.
    void createChannel()
    start()
  }, [start])

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      // The event also fires when the app leaves the foreground, and no attempt is made then.
      // `registerAfterReturn` may run on every return, so it has to cope with a phone that is
      // already registered.
      if (state === 'active') registerAfterReturn()
    })
    return () => subscription.remove()
  }, [registerAfterReturn])

  return {
    PermissionDialog: (
      <LumoConfirmDialog
        isVisible={isDialogVisible}
        title={intl.formatMessage(messages.title)}
        message={intl.formatMessage(isCardholderOnly ? messages.cardholderMessage : messages.merchantMessage)}
        confirmText={intl.formatMessage(messages.turnOn)}
        dismissText={intl.formatMessage(messages.cancel)}
        onConfirm={confirmDialog}
        onDismiss={dismissDialog}
      />
    ),
  }
}
