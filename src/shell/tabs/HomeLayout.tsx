import LumoStack from '@/navigation/LumoStack'
import { messages } from '@/ui/screen/Home/homeMessages'
import { useIntl } from '@wisp/intl'
import { stackMessages } from './stackMessages'
import { useRootTabStack } from './useRootTabStack'

const drawNothing = () => null

export function HomeLayout() {
  const intl = useIntl()
  const { account, screenOptions, indexOptions } = useRootTabStack()
  const title = account.nickname ?? intl.formatMessage(stackMessages.unnamedAccount)
  return (
    <LumoStack initialRouteName="index" screenOptions={screenOptions}>
      <LumoStack.Screen name="index" options={{ title, ...indexOptions }} />
      <LumoStack.Screen
        name="reports"
        options={{ title: intl.formatMessage(messages.reports), headerRight: drawNothing }}
      />
      <LumoStack.Screen name="customer/[customerId]" />
      <LumoStack.Screen name="invoice/[invoiceId]/index" />
      <LumoStack.Screen name="invoice/[invoiceId]/payments" />
      <LumoStack.Screen name="payment/[paymentId]" />
      <LumoStack.Screen name="payout/[payoutId]/index" />
      <LumoStack.Screen
        name="payout/[payoutId]/transactions"
        options={{ title: intl.formatMessage(stackMessages.payoutTransactions) }}
      />
      <LumoStack.Screen name="dispute/[disputeId]" />
      <LumoStack.Screen name="subscription/[subscriptionId]" />
      <LumoStack.Screen name="price/[priceId]" />
      <LumoStack.Screen name="paymentMethod/[paymentMethodId]" />
      <LumoStack.Screen name="paymentLink/[paymentLinkId]" />
      <LumoStack.Screen name="coupon/[couponId]" />
      <LumoStack.Screen name="payments/index" />
      <LumoStack.Screen name="invoices/index" />
      <LumoStack.Screen name="subscriptions/index" />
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
