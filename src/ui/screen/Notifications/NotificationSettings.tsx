/*
 * Decides between loading, asking for the permission, sending the user to the system settings and
 * showing the preferences. `usePermission` holds the last known state and rereads it whenever it
 * may have changed outside the screen; the render is a plain function of that state. Once
 * notifications are fully allowed, the phone is registered as well. The viewed events are
 * independent of the permission.
 */
import { useFocusEffect } from 'expo-router'
import { useCallback, useEffect, useRef, useState } from 'react'
import { AppState, StyleSheet } from 'react-native'
import { SprigEvent } from '@/analytics/SprigEvent'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { getPermissionStatus, requestPermissions } from '@/navigation/pushNotifications/pushPermissions'
import { usePushRegistration } from '@/navigation/pushNotifications/pushRegistration'
import { AppLogger } from '@/observability/AppLogger'
import { runAfterAndroidInteractions } from '@/platform/interactions'
import type { PermissionState } from '@/platform/notifications.types'
import { surveys } from '@/platform/surveys'
import { systemSettings } from '@/platform/systemSettings'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'
import { CentredPage } from '@/ui/kit/CentredPage'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import { notificationSettingsMessages as messages } from './notificationMessages'
import { NotificationPreferencesContainer } from './preferences/NotificationPreferencesContainer'

/**
 * For rejected permission calls: the last known permission simply stays in place.
 */
const ignore = () => undefined

const openSystemSettings = () =>
  void systemSettings
    .open()
    .catch((error: unknown) => AppLogger.error('NotificationSettings: failed to open the settings', error))

/** The notification preferences while the phone allows notifications; otherwise the way to allow them. */
export function NotificationSettings() {
  const isCardholderOnly = useIsCardholderOnlyUser()
  const { permission, reread } = usePermission()
  useViewedEvents()

  // Quiet notifications count as not granted, so such a user is still offered the full permission.
  const isGranted = permission?.status === 'granted' && !permission.isQuiet
  const { registerIfNeeded } = usePushRegistration()
  // Otherwise a permission granted here would bring no pushes until the next start.
  useEffect(() => {
    if (isGranted) registerIfNeeded()
  }, [isGranted, registerIfNeeded])

  // The order of the cases matters. Nothing is known before the first read, and an undetermined
  // permission can be asked for whatever `canAskAgain` says. A denied one with `canAskAgain` true
  // also gets the request, and the system settings are left for when asking is no longer possible.
  // After a request the state is read again, which swaps the prompt for the preferences.
  return (
    <Surface fill>
      {!permission ? (
        <LoadingScreen />
      ) : isGranted ? (
        <NotificationPreferencesContainer />
      ) : permission.status === 'undetermined' || permission.canAskAgain ? (
        <Prompt
          title={isCardholderOnly ? messages.cardholderUndeterminedTitle : messages.undeterminedTitle}
          action={messages.enableNotifications}
          onPress={() => void requestPermissions({ provisional: false }).then(reread, ignore)}
        />
      ) : (
        <Prompt title={messages.deniedTitle} action={messages.openSettings} onPress={openSystemSettings} />
      )}
    </Surface>
  )
}

/** Read on focus and on each return to the foreground, which is how the user comes back from the system settings. */
function usePermission() {
  // Undefined until a first read succeeds, which the screen shows as loading.
  const [permission, setPermission] = useState<PermissionState>()
  // Memoized: both effects depend on it.
  const reread = useCallback(() => void getPermissionStatus().then(setPermission, ignore), [])
  useFocusEffect(reread)
  useEffect(() => {
    // Focus does not change when the user merely leaves the app and returns, so the focus effect
    // alone would miss a change made in the settings.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') runAfterAndroidInteractions(reread)
    })
    return () => subscription.remove()
  }, [reread])
  return { permission, reread }
}

function useViewedEvents(): void {
  const { track } = useAnalytics()
  // The callback below is new on each render, so the focus effect runs again after renders and
  // refocusing. The ref limits the events to one per mount without causing a render itself.
  const hasViewed = useRef(false)
  useFocusEffect(() => {
    if (hasViewed.current) return
    hasViewed.current = true
    void track('notification_settings.viewed')
    surveys.track(SprigEvent.NOTIFICATIONS_OPENED)
  })
}

/**
 * Texts arrive as descriptors and are formatted inside `Prompt`, so the parent needs no `intl`.
 */
type PromptProps = { title: MessageDescriptor; action: MessageDescriptor; onPress: () => void }

function Prompt({ title, action, onPress }: PromptProps) {
  const intl = useIntl()
  return (
    <CentredPage style={styles.prompt}>
      <LumoText typography="heading.small" color="color.text" style={styles.centred}>
        {intl.formatMessage(title)}
      </LumoText>
      <LumoPressableText
        typography="body.medium"
        color="color.text.action.primary"
        textStyle={styles.centred}
        onPress={onPress}
      >
        {intl.formatMessage(action)}
      </LumoPressableText>
    </CentredPage>
  )
}

const styles = StyleSheet.create({
  prompt: { gap: spacing(2), padding: spacing(4) },
  centred: { textAlign: 'center' },
})
