/*
 * Draws the merchant icon as a button that pushes the settings screen.
 */
import { Pressable, StyleSheet } from 'react-native'
import { router } from '@/navigation/router'
import { MerchantIcon, type MerchantIconProps } from './MerchantIcon'

// Placeholder for the account button of the headers.
export function SettingsHeaderButton({ account }: Pick<MerchantIconProps, 'account'>) {
  return (
    <Pressable
      testID="settings-header-button"
      accessibilityRole="button"
      accessibilityLabel="Settings"
      onPress={() => router.push('/(signedIn)/settings')}
      style={styles.button}
    >
      <MerchantIcon account={account} />
    </Pressable>
  )
}

/**
 * The padding belongs to the pressable, not to the icon, so the touch area reaches 8 beyond the
 * icon on each side.
 */
const styles = StyleSheet.create({ button: { padding: 8 } })
