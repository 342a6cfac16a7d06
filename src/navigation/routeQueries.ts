import type { DetailKind, DetailKnowledge } from './DetailRouteParams'

/** Either way, the screen receives a string. */
type Amount = number | string

type Offer = { offerUrl?: string; offerAmount?: string; offerCurrency?: string }

type SharedPaymentLink = { displayName?: string | null; formattedPrice?: string | null; url: string }

type SubscribedCustomer = {
  customerId?: string
  customerName?: string | null
  customerEmail?: string | null
  /** In lower case. */
  customerCurrency?: string | null
}

/** Optional here, because a deep link has only the id. */
type DetailQueries = { [Kind in DetailKind as `*/${Kind}/[${Kind}Id]`]: Partial<DetailKnowledge[Kind]> }

/**
 * The parameters of each route besides those in its path's brackets; a route that is not listed takes none. A key is a
 * path without its groups. A leading star stands for every tab and the recent activity.
 */
export type RouteQueries = DetailQueries & {
  // Home
  '/home': Offer & {
    /** A modal's path, which may have a query. */
    deepLinkModal?: string
    /** A kind and an id: "payment/pi_1". */
    deepLinkDetail?: string
  }
  '/home/reports': { report?: string; entrySource?: string }
  '/fundryOffer': Offer
  '/whatsNew': { source?: 'home' }

  // The home-screen widget
  '/todayWidgetConfiguration': { widgetId: string }
  '/todayWidgetConfiguration/selectStats': { widgetId: string; selectedAccountId: string }

  // Payments
  '/payments': { deepLinkSection?: string; deepLinkDetail?: string }
  '*/payments': { customerId?: string; guestCustomerId?: string }
  '/refund': {
    chargeId: string
    paymentIntentId?: string
    amount: Amount
    amountRefunded: Amount
    currency: string
    paymentMethodType?: string
    source?: 'unknown'
  }
  '/refund/success': { amount: Amount; currency: string; chargeId: string }

  // Accepting payments
  '/createPayment': { source?: string; sourceId?: string }
  '/createPayment/paymentSuccessful': {
    formattedAmount: string
    paymentType: string
    customerName?: string
    paymentIntentId?: string
    amount?: string
    currency?: string
    customerEmail?: string
    isEarlier?: string
  }
  '/createPayment/paymentUnsuccessful': { errorMessage?: string; errorCode?: string; paymentType: string }
  '/createPayment/sendReceipt': RouteQueries['/sendReceipt']
  '/createPayment/receiptSent': { email: string }
  '/checkScan/guidance': { source?: string }
  '/checkScan/failure': { errorCode?: string }
  '/sendReceipt': {
    paymentType: 'charge' | 'paymentIntent'
    paymentId: string
    amount?: Amount
    currency?: string
    prefilledEmail?: string
  }
  '/sendReceipt/receiptSent': { email: string }

  // Balances and payouts
  '/balances': { deepLinkDetail?: string }
  '/balances/financial-account/[financialAccountId]': { selectedCurrency?: string }
  '/addCurrencyFlow': { financialAccountId: string }
  '/addCurrencyFlow/summary': { financialAccountId: string; currency: string }
  '/addCurrencyFlow/failure': { financialAccountId: string }
  '/sendMoneyFlow/createRecipient': { recipientEmail?: string; animation?: 'none' }
  '/transferFlow/input': { flow?: 'currency-conversion' }
  '/balances/activity': { tab?: string }
  '/createPayout': {
    currency?: string | null
    payoutType?: 'standard' | 'instant'
    instant_only?: 'true' | 'false'
    source?: string
  }

  // Cards
  '/cards': { financialAccountId?: string }
  '/balances/cards': { financialAccountId?: string }

  // Billing
  '*/invoices': { customerId?: string; subscriptionId?: string; totalCount?: string }
  '*/subscriptions': { customerId?: string; priceId?: string }
  '/sharePaymentLink': SharedPaymentLink
  '/createPaymentLink/paymentLinkCreated': SharedPaymentLink
  '/createSubscription': SubscribedCustomer
  '/createSubscription/choosePricingPlan': SubscribedCustomer & { productId: string; productName: string }
  '/createSubscription/reviewSubscription': SubscribedCustomer

  // Customers and search
  '/customers': { deepLinkDetail?: string }
  '/customerForm': { customerId?: string }
  '/customerAssignment': { paymentId?: string }
  '/search': { deepLinkDetail?: string; deepLinkTab?: string }
  '/search/results': { mode?: 'query' | 'browse'; query?: string; tab?: string }

  // Activation and settings
  '/activation': { email?: string }
  '/settings/inAppBrowser': { url: string }
  '/settings/debug/designSandbox/detail': { title?: string; subtitle?: string }
}
