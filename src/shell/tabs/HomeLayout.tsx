import LumoStack from '@/navigation/LumoStack'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { SettingsHeaderButton } from '../headers/SettingsHeaderButton'

// Placeholder: without the titles and the new headers.
export function HomeLayout() {
  const account = useCurrentAccount()
  return (
    <LumoStack initialRouteName="index">
      <LumoStack.Screen
        name="index"
        options={{ headerLeft: () => <SettingsHeaderButton account={account} /> }}
      />
    </LumoStack>
  )
}
