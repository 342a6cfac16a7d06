/*
 * Builds a stack of the payments list and the transactions of a payout. The list passes its own
 * scrollable header component to `getPagesOptions`, while the payout screen takes the title that
 * the home and search stacks also use for it.
 */
import LumoStack from '@/navigation/LumoStack'
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { PaymentsScrollableHeader } from '@/ui/screen/Payments/tab/PaymentsScrollableHeader'
import { useIntl } from '@wisp/intl'
import { useRootTabStack } from './useRootTabStack'

export function PaymentsLayout() {
  const intl = useIntl()
  const { screenOptions, getPagesOptions, titled } = useRootTabStack()
  return (
    <LumoStack initialRouteName="index" screenOptions={screenOptions}>
      <LumoStack.Screen
        name="index"
        options={{
          title: intl.formatMessage(rootTabMessages.payments),
          ...getPagesOptions(PaymentsScrollableHeader),
        }}
      />
      <LumoStack.Screen name="payout/[payoutId]/transactions" options={titled('payoutTransactions')} />
    </LumoStack>
  )
}
