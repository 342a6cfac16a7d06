/*
 * Builds the stack of the home tab. The shared hook supplies the stack's options, the header of
 * the index screen and the titled options of the payout screen; the other details set their own. A
 * screen's options win over those of the stack, which is how single screens differ from the shared
 * look.
 */
import LumoStack from '@/navigation/LumoStack'
import { messages } from '@/ui/screen/Home/homeMessages'
import { useIntl } from '@wisp/intl'
import { stackMessages } from './stackMessages'
import { useRootTabStack } from './useRootTabStack'

/**
 * Given as `headerRight`, it leaves that side of a detail's header empty, whatever the stack's
 * options put there.
 */
const drawNothing = () => null

export function HomeLayout() {
  const intl = useIntl()
  const { account, screenOptions, indexOptions, titled } = useRootTabStack()
  // Only a null or undefined nickname falls back to the message; an empty one stays as it is.
  const title = account.nickname ?? intl.formatMessage(stackMessages.unnamedAccount)
  return (
    <LumoStack initialRouteName="index" screenOptions={screenOptions}>
      <LumoStack.Screen name="index" options={{ title, ...indexOptions }} />
      <LumoStack.Screen
        name="reports"
        options={{ title: intl.formatMessage(messages.reports), headerRight: drawNothing }}
      />
      <LumoStack.Screen name="payout/[payoutId]/transactions" options={titled('payoutTransactions')} />
      <LumoStack.Screen
        name="recentActivity"
        options={{
          title: intl.formatMessage(messages.activityTab),
          headerTitleAlign: 'left',
          headerRight: drawNothing,
        }}
      />
      <LumoStack.Screen name="chartList/[chartType]" options={{ headerRight: drawNothing }} />
    </LumoStack>
  )
}
