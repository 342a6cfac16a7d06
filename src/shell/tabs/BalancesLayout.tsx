import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import { RecentActivityTabProvider } from '@/ui/screen/Activity/RecentActivityTabProvider'
import { useIntl } from '@wisp/intl'
import { stackMessages } from './stackMessages'
import { useRootTabStack } from './useRootTabStack'

export function BalancesLayout() {
  const intl = useIntl()
  const { screenOptions, indexOptions } = useRootTabStack()
  const titled = (name: keyof typeof stackMessages) => ({ title: intl.formatMessage(stackMessages[name]) })
  return (
    <RecentActivityTabProvider>
      <LumoStack initialRouteName="index" screenOptions={screenOptions}>
        <LumoStack.Screen name="index" options={indexOptions} />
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
        <LumoStack.Screen name="payout/[payoutId]/transactions" options={titled('cardTransactions')} />
        <LumoStack.Screen name="price/[priceId]" />
        <LumoStack.Screen name="coupon/[couponId]" />
        <LumoStack.Screen name="activity/index" />
        <LumoStack.Screen name="activity/[activityId]/index" />
        <LumoStack.Screen name="financial-account/[financialAccountId]/index" options={{ title: '' }} />
        <LumoStack.Screen name="cards/index" options={titled('allCards')} />
        <LumoStack.Screen name="cards/[cardId]/index" options={titled('cardDetails')} />
        <LumoStack.Screen name="cards/[cardId]/transactions" options={titled('cardTransactions')} />
        <LumoStack.Screen name="cards/[cardId]/disputes" options={titled('cardDisputes')} />
        <LumoStack.Screen name="cards/[cardId]/spend-control" options={titled('spendControl')} />
        <LumoStack.Screen
          name="cards/[cardId]/add-to-apple-wallet"
          options={createScreenOptions({ kind: 'fullScreenModal' })}
        />
      </LumoStack>
    </RecentActivityTabProvider>
  )
}
