import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { useIntl } from '@wisp/intl'
import { stackMessages } from './stackMessages'
import { useRootTabStack } from './useRootTabStack'

export function CardsLayout() {
  const intl = useIntl()
  const { screenOptions, indexOptions } = useRootTabStack()
  const titled = (name: keyof typeof stackMessages) => ({ title: intl.formatMessage(stackMessages[name]) })
  const title = intl.formatMessage(rootTabMessages.cardsTab)
  return (
    <LumoStack initialRouteName="index" screenOptions={screenOptions}>
      <LumoStack.Screen name="index" options={{ title, ...indexOptions }} />
      <LumoStack.Screen name="[cardId]/index" options={{ title }} />
      <LumoStack.Screen name="customer/[customerId]" />
      <LumoStack.Screen name="payment/[paymentId]" />
      <LumoStack.Screen name="payments/index" />
      <LumoStack.Screen name="invoice/[invoiceId]/index" />
      <LumoStack.Screen name="invoice/[invoiceId]/payments" />
      <LumoStack.Screen name="invoices/index" />
      <LumoStack.Screen name="subscription/[subscriptionId]" />
      <LumoStack.Screen name="subscriptions/index" />
      <LumoStack.Screen name="paymentLink/[paymentLinkId]" />
      <LumoStack.Screen name="payout/[payoutId]/index" />
      <LumoStack.Screen name="payout/[payoutId]/transactions" options={titled('payoutTransactions')} />
      <LumoStack.Screen name="price/[priceId]" />
      <LumoStack.Screen name="coupon/[couponId]" />
      <LumoStack.Screen name="[cardId]/transactions" options={titled('cardTransactions')} />
      <LumoStack.Screen name="[cardId]/disputes" options={titled('cardDisputes')} />
      <LumoStack.Screen
        name="[cardId]/add-to-apple-wallet"
        options={createScreenOptions({ kind: 'fullScreenModal' })}
      />
      <LumoStack.Screen name="activity/[activityId]/index" />
    </LumoStack>
  )
}
