import { useFocusEffect } from 'expo-router'
import { useCallback, useEffect, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { paymentsTabStore } from '@/navigation/tabs/screenTabStores'
import { usePendingCustomerNavigation } from '@/navigation/usePendingCustomerNavigation'
import { useNewUI } from '@/session/access/useNewUI'
import { SwipedTabs } from '@/ui/kit/SwipedTabs'
import { TabPositionBridge } from '@/ui/kit/TabPositionBridge'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { CustomersList } from '@/ui/screen/Customers/list/CustomersList'
import { InvoicesList } from '@/ui/screen/Invoices/list/InvoicesList'
import { PaymentLinksList } from '@/ui/screen/PaymentLinks/PaymentLinksList'
import { SubscriptionsList } from '@/ui/screen/Subscriptions/list/SubscriptionsList'
import { useIntl } from '@wisp/intl'
import { PaymentsList } from '../list/PaymentsList'
import { paymentsTabMessages } from './paymentsTabMessages'
import { usePaymentsDeepLink } from './usePaymentsDeepLink'

const pages = {
  payments: PaymentsList,
  invoices: InvoicesList,
  subscriptions: SubscriptionsList,
  paymentLinks: PaymentLinksList,
  customers: CustomersList,
}
type PageKey = keyof typeof pages
const classicPages: PageKey[] = ['payments', 'invoices', 'subscriptions', 'paymentLinks']
const newPages: PageKey[] = [...classicPages, 'customers']

/** The payments tab's swipeable pages. In the 2026 look the header shows the page tabs, and a store holds the index. */
export function Payments() {
  const intl = useIntl()
  const newUI = useNewUI()
  const { track } = useAnalytics()
  const store = paymentsTabStore.useTabState()
  const [ownIndex, setOwnIndex] = useState(0)
  const index = newUI ? store.index : ownIndex
  const setIndex = newUI ? paymentsTabStore.setIndex : setOwnIndex
  const routes = (newUI ? newPages : classicPages).map((key) => ({
    key,
    title: intl.formatMessage(paymentsTabMessages[key]),
  }))

  useEffect(() => {
    if (newUI) paymentsTabStore.setRoutes(routes)
  }, [newUI, routes])

  // Memoized: a new callback would be tracked as another visit.
  useFocusEffect(useCallback(() => void track('payments.viewed'), [track]))
  usePaymentsDeepLink(setIndex)
  usePendingCustomerNavigation('payments')

  return (
    <ActivationWrapper>
      <SwipedTabs
        routes={routes}
        index={index}
        onIndexChange={setIndex}
        renderScene={({ key }) => {
          const Page = pages[key]
          return <Page />
        }}
        renderTabBar={
          newUI
            ? (position) => (
                <TabPositionBridge position={position} handlePosition={paymentsTabStore.setPagerPosition} />
              )
            : undefined
        }
      />
    </ActivationWrapper>
  )
}
