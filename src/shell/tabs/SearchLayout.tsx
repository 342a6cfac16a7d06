import LumoStack from '@/navigation/LumoStack'
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { SearchCategoryVisitProvider } from '@/ui/screen/Search/availability/SearchCategoryVisitProvider'
import { useIntl } from '@wisp/intl'
import { getSearchResultsOptions } from './getSearchResultsOptions'
import { stackMessages } from './stackMessages'
import { useRootTabStack } from './useRootTabStack'

export function SearchLayout() {
  const intl = useIntl()
  const { newUI, screenOptions, indexOptions } = useRootTabStack()
  return (
    <SearchCategoryVisitProvider>
      <LumoStack initialRouteName="index" screenOptions={screenOptions}>
        <LumoStack.Screen
          name="index"
          options={{ title: intl.formatMessage(rootTabMessages.search), ...indexOptions }}
        />
        <LumoStack.Screen
          name="results"
          options={({ route, navigation }) =>
            getSearchResultsOptions(intl, newUI, route.params ?? {}, () => navigation.goBack())
          }
        />
        <LumoStack.Screen name="customer/[customerId]" />
        <LumoStack.Screen name="dispute/[disputeId]" />
        <LumoStack.Screen name="payment/[paymentId]" />
        <LumoStack.Screen name="paymentMethod/searchPayments/[query]" />
        <LumoStack.Screen name="payments/index" />
        <LumoStack.Screen name="invoice/[invoiceId]/index" />
        <LumoStack.Screen name="invoice/[invoiceId]/payments" />
        <LumoStack.Screen name="invoices/index" />
        <LumoStack.Screen name="subscription/[subscriptionId]" />
        <LumoStack.Screen name="subscriptions/index" />
        <LumoStack.Screen name="paymentLink/[paymentLinkId]" />
        <LumoStack.Screen name="payout/[payoutId]/index" />
        <LumoStack.Screen
          name="payout/[payoutId]/transactions"
          options={{ title: intl.formatMessage(stackMessages.payoutTransactions) }}
        />
        <LumoStack.Screen name="coupon/[couponId]" />
      </LumoStack>
    </SearchCategoryVisitProvider>
  )
}
