/*
 * Builds a stack with a single screen and hands its scrollable header component to
 * `getPagesOptions`, which returns the options that show it. These are spread after the title, so
 * a title among them would win.
 */
import LumoStack from '@/navigation/LumoStack'
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { NotificationsScrollableHeader } from '@/ui/screen/Notifications/NotificationsScrollableHeader'
import { useIntl } from '@wisp/intl'
import { useRootTabStack } from './useRootTabStack'

export function NotificationsLayout() {
  const title = useIntl().formatMessage(rootTabMessages.notifications)
  const { screenOptions, getPagesOptions } = useRootTabStack()
  return (
    <LumoStack initialRouteName="index" screenOptions={screenOptions}>
      <LumoStack.Screen name="index" options={{ title, ...getPagesOptions(NotificationsScrollableHeader) }} />
    </LumoStack>
  )
}
