import { Platform, StyleSheet } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { SettingsHeaderButton } from './SettingsHeaderButton'

/** The way to the settings at the start of a phone's own header. */
export function HeaderAccountButton() {
  return <SettingsHeaderButton account={useCurrentAccount()} style={styles.button} />
}

// A phone's own header keeps its content away from the edge.
const styles = StyleSheet.create({
  button: Platform.select({ web: { marginStart: spacing(2) }, default: {} }),
})
