/*
 * Lays out the payments tab as a stack that starts at "index". The root tab hook gives the stack
 * its shared screen options, and "index" alone adds page options built around the scrollable
 * payments header. The other screens are registered by route name, where a part in brackets is a
 * parameter. Titles are formatted during render, from the current intl object.
 */
import LumoStack from '@/navigation/LumoStack'
import { rootTabMessages } from '@/shell/tabs/rootTabMessages'
import { stackMessages } from '@/shell/tabs/stackMessages'
import { useRootTabStack } from '@/shell/tabs/useRootTabStack'
import { useIntl } from '@wisp/intl'
import { PaymentsScrollableHeader } from './PaymentsScrollableHeader'

export function PaymentsLayout() {
  const intl = useIntl()
  const { screenOptions, getPagesOptions } = useRootTabStack()
  // The page options are spread after the title, so a title among them would replace it.
  return (
    <LumoStack initialRouteName="index" screenOptions={screenOptions}>
      <LumoStack.Screen
        name="index"
        options={{
          title: intl.formatMessage(rootTabMessages.payments),
          ...getPagesOptions(PaymentsScrollableHeader),
        }}
      />
      <LumoStack.Screen name="customer/[customerId]" />
      <LumoStack.Screen name="payment/[paymentId]" />
      <LumoStack.Screen name="invoice/[invoiceId]/index" />
      <LumoStack.Screen name="invoice/[invoiceId]/payments" />
      <LumoStack.Screen name="payments/index" />
      <LumoStack.Screen name="invoices/index" />
      <LumoStack.Screen name="subscriptions/index" />
      <LumoStack.Screen name="paymentLink/[paymentLinkId]" />
      <LumoStack.Screen name="payout/[payoutId]/index" />
      <LumoStack.Screen
        name="payout/[payoutId]/transactions"
        options={{ title: intl.formatMessage(stackMessages.payoutTransactions) }}
      />
      <LumoStack.Screen name="price/[priceId]" />
    </LumoStack>
  )
}
