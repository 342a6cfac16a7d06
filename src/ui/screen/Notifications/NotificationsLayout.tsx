/*
 * Wraps the notification centre in its own stack with a single screen, taking shared options from
 * the root tab and a translated title, and plugs in the scrollable header that shows the page
 * tabs.
 */
import LumoStack from '@/navigation/LumoStack'
import { rootTabMessages } from '@/shell/tabs/rootTabMessages'
import { useRootTabStack } from '@/shell/tabs/useRootTabStack'
import { useIntl } from '@wisp/intl'
import { NotificationsScrollableHeader } from './NotificationsScrollableHeader'

export function NotificationsLayout() {
  const title = useIntl().formatMessage(rootTabMessages.notifications)
  const { screenOptions, getPagesOptions } = useRootTabStack()
  return (
    <LumoStack initialRouteName="index" screenOptions={screenOptions}>
      <LumoStack.Screen name="index" options={{ title, ...getPagesOptions(NotificationsScrollableHeader) }} />
    </LumoStack>
  )
}
