/*
 * Shows the stored notification log, and lets the user clear it or share single entries. The log
 * is read again whenever the screen gains focus, and the result in `entries` decides what is
 * drawn: a spinner while it is undefined, a hint when it is empty, otherwise one `Entry` per item.
 * Clearing goes through a confirm dialog, then empties the stored log first and the list on screen
 * second. `Entry` keeps no state and formats what it is given.
 */
import { useFocusEffect } from 'expo-router'
import { Fragment, useCallback, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { monospace } from '@/design-system/classic/monospace'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { ShareIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import {
  clearNotificationLog,
  type NotificationLogEntry,
  readNotificationLog,
} from '@/navigation/pushNotifications/notificationLog'
import { AppLogger } from '@/observability/AppLogger'
import { sharing } from '@/platform/sharing'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import SettingsDivider from '@/ui/kit/settings/SettingsDivider'
import SettingsItem from '@/ui/kit/settings/SettingsItem'
import { SettingsScreen } from '@/ui/kit/settings/SettingsScreen'
import SettingsSection from '@/ui/kit/settings/SettingsSection'

export function NotificationLogScreen() {
  // Undefined means that no read has finished yet, which differs from an empty array, a log
  // without entries. On a later focus the old list stays visible until the new read resolves, so
  // the spinner does not come back.
  const [entries, setEntries] = useState<NotificationLogEntry[]>()
  const [isConfirming, setIsConfirming] = useState(false)
  // A new function would run the effect again.
  useFocusEffect(useCallback(() => void readNotificationLog().then(setEntries), []))

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on every render.
  if (!entries) {
    return (
      <SettingsScreen>
        <LumoSpinner style={styles.spinner} />
      </SettingsScreen>
    )
  }

  // The dialog closes before the wait, so it does not linger while the log is being cleared. The
  // list is emptied only after `clearNotificationLog` resolves: if that rejects, the entries stay
  // on screen.
  const clear = async () => {
    setIsConfirming(false)
    await clearNotificationLog()
    setEntries([])
  }
  return (
    <SettingsScreen>
      <SettingsSection title="Actions">
        <SettingsItem label="Clear log" onPress={() => setIsConfirming(true)} />
      </SettingsSection>
      <SettingsSection title={`Log entries (${entries.length})`}>
        {entries.length === 0 && (
          <LumoText typography="body.small" color="color.text.subdued" style={styles.empty}>
            No notifications logged yet. Notifications will appear here as they are received or tapped.
          </LumoText>
        )}
        {entries.map((entry, index) => (
          <Fragment key={`${entry.timestamp} ${index}`}>
            {index > 0 && <SettingsDivider />}
            <Entry entry={entry} />
          </Fragment>
        ))}
      </SettingsSection>
      <LumoConfirmDialog
        isVisible={isConfirming}
        title="Clear notification log"
        message="This will remove all logged notification entries. This action cannot be undone."
        confirmText="Clear"
        confirmActionStyle="destructive"
        onConfirm={() => void clear()}
        onDismiss={() => setIsConfirming(false)}
      />
    </SettingsScreen>
  )
}

/**
 * The view shows the time, the type and the payload only, while the share button sends the whole
 * entry as indented JSON.
 */
function Entry({ entry }: { entry: NotificationLogEntry }) {
  const { isDark } = useTheme()
  // A rejected share ends as a warning in the log, and the user sees no message.
  const share = () =>
    void sharing
      .share({ message: JSON.stringify(entry, null, 2) })
      .catch((error: unknown) => AppLogger.warn('[Debug] Failed to share a log entry', error))
  return (
    <View style={styles.entry}>
      <View style={styles.header}>
        <LumoText typography="label.small" color="color.text.subdued" style={styles.time}>
          {`${new Date(entry.timestamp).toLocaleString()} — ${entry.type}`}
        </LumoText>
        <Pressable accessibilityRole="button" accessibilityLabel="Share entry" hitSlop={8} onPress={share}>
          <ShareIcon width={16} height={16} fill={wispColor('color.icon.subdued', isDark)} />
        </Pressable>
      </View>
      <Surface color="color.background.offset" style={styles.payload}>
        <LumoText typography="body.small" color="color.text" style={styles.json}>
          {JSON.stringify(entry.payload, null, 2)}
        </LumoText>
      </Surface>
    </View>
  )
}

/**
 * `time` takes all the width that the icon leaves, which keeps the share button at the end of the
 * row.
 */
const styles = StyleSheet.create({
  spinner: { alignSelf: 'center', margin: spacing(4) },
  empty: { textAlign: 'center', padding: spacing(3) },
  entry: { gap: spacing(1), padding: spacing(2) },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  time: { flex: 1 },
  payload: { padding: spacing(1), borderRadius: 8 },
  json: { fontFamily: monospace, fontSize: 11 },
})
