/*
 * Defines the stack behind the customers tab: an index under CustomersScrollableHeader, and a
 * payout's transactions.
 */
import LumoStack from '@/navigation/LumoStack'
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { CustomersScrollableHeader } from '@/ui/screen/Customers/CustomersScrollableHeader'
import { useIntl } from '@wisp/intl'
import { useRootTabStack } from './useRootTabStack'

export function CustomersLayout() {
  const intl = useIntl()
  // getPagesOptions takes the header component itself, not an element. Its result is spread after
  // the title, so a title in it would win.
  const { screenOptions, getPagesOptions, titled } = useRootTabStack()
  return (
    <LumoStack initialRouteName="index" screenOptions={screenOptions}>
      <LumoStack.Screen
        name="index"
        options={{
          title: intl.formatMessage(rootTabMessages.customers),
          ...getPagesOptions(CustomersScrollableHeader),
        }}
      />
      <LumoStack.Screen name="payout/[payoutId]/transactions" options={titled('payoutTransactions')} />
    </LumoStack>
  )
}
