import { Platform, StyleSheet } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { SettingsHeaderButton } from './SettingsHeaderButton'

/** The settings button at the start of the native navigation header. */
export function HeaderAccountButton() {
  return <SettingsHeaderButton account={useCurrentAccount()} style={styles.button} />
}

// The native header already insets its content; on web the margin must be added.
const styles = StyleSheet.create({
  button: Platform.select({ web: { marginStart: spacing(2) }, default: {} }),
})
