import type { NativeStackNavigationOptions } from 'expo-router'
import { Platform, StyleSheet } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import { router } from '@/navigation/router'
import { useNewUI } from '@/session/access/useNewUI'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { RootTabHeader2026 } from '../headers/RootTabHeader2026'
import { SettingsHeaderButton } from '../headers/SettingsHeaderButton'
import { useRootTabCreateActions } from './useRootTabCreateActions'
import { useRootTabScreenOptions } from './useRootTabScreenOptions'

const openActivity = () => router.push('/(signedIn)/(merchant_root)/recentActivity')

/** What the stacks of all root tabs have in common: their options, and the headers of their first screen. */
export function useRootTabStack() {
  const account = useCurrentAccount()
  const newUI = useNewUI()
  const createMenuItems = useRootTabCreateActions()
  const screenOptions = useRootTabScreenOptions({ newUI, createMenuItems })

  const headerLeft = () => <SettingsHeaderButton account={account} style={styles.account} />
  const header = () => (
    <RootTabHeader2026 account={account} createMenuItems={createMenuItems} onActivityPress={openActivity} />
  )
  const indexOptions: NativeStackNavigationOptions = { headerLeft, ...(newUI && { header }) }
  return { account, newUI, screenOptions, indexOptions }
}

// A phone's own header keeps its content away from the edge.
const styles = StyleSheet.create({
  account: Platform.select({ web: { marginStart: spacing(2) }, default: {} }),
})
