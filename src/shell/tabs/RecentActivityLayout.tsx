/*
 * Builds a separate stack with its own boundary, so it asks for the look and the create menu
 * itself and combines them into screen options. The list and a payout's transactions live in this
 * one stack.
 */
import LumoStack from '@/navigation/LumoStack'
import { useFlow } from '@/navigation/useFlow'
import { useNewUI } from '@/session/access/useNewUI'
import { FlowBoundary } from '@/ui/flow/FlowBoundary'
import { RootTabDetailHeader2026 } from '@/ui/headers/RootTabDetailHeader2026'
import { messages } from '@/ui/screen/Home/homeMessages'
import { useIntl } from '@wisp/intl'
import { stackMessages } from './stackMessages'
import { useRootTabCreateActions } from './useRootTabCreateActions'
import { useRootTabScreenOptions } from './useRootTabScreenOptions'

/** The recent activity stack above the tabs. Going back from one of its details returns to the list, not to a tab. */
export function RecentActivityLayout() {
  const intl = useIntl()
  const title = intl.formatMessage(messages.activityTab)
  const flow = useFlow()
  const createMenuItems = useRootTabCreateActions()
  const screenOptions = useRootTabScreenOptions({ newUI: useNewUI(), createMenuItems })
  // The list is the first screen here, with nothing below it to go back to, so its back button
  // closes the whole flow. The payout screen sets no header of its own and keeps the one from the
  // stack's options.
  const header = () => <RootTabDetailHeader2026 title={title} onBack={flow.close} />
  return (
    <FlowBoundary>
      <LumoStack initialRouteName="index" screenOptions={screenOptions}>
        <LumoStack.Screen name="index" options={{ title, header }} />
        <LumoStack.Screen
          name="payout/[payoutId]/transactions"
          options={{ title: intl.formatMessage(stackMessages.payoutTransactions) }}
        />
      </LumoStack>
    </FlowBoundary>
  )
}
