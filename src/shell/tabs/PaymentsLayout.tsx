import LumoStack from '@/navigation/LumoStack'
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { PaymentsScrollableHeader } from '@/ui/screen/Payments/tab/PaymentsScrollableHeader'
import { useIntl } from '@wisp/intl'
import { stackMessages } from './stackMessages'
import { useRootTabStack } from './useRootTabStack'

export function PaymentsLayout() {
  const intl = useIntl()
  const { screenOptions, getPagesOptions } = useRootTabStack()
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
