import {
  BalanceIcon,
  BusinessIcon,
  CardIcon,
  ChartIcon,
  ContactlessIcon,
  CouponIcon,
  CurrencyIcon,
  type IconComponent,
  InvoiceIcon,
  LinkIcon,
  PaymentIcon,
  PayoutIcon,
  PeopleIcon,
  PersonIcon,
  ProductIcon,
  ReceiptIcon,
  SearchIcon,
  SubscriptionIcon,
} from '@/design-system/icons/icons'
import { capitalizeFirstLetter } from '@/utils/capitalizeFirstLetter'
import { lookUp } from '@/utils/lookUp'
import type { IntlObject, MessageDescriptor } from '@wisp/intl'
import { type PagedTabKey, pagedTabs } from './pagedTabs'
import { messages } from './searchMessages'

/** A message takes `itemCount`; a plain text is shown as it is. */
type ObjectMetadata = { icon: IconComponent; displayName: MessageDescriptor | string }

const { allTab } = messages

const knownObjects: Record<string, ObjectMetadata> = {
  account: { icon: PersonIcon, displayName: allTab.account },
  card: { icon: CardIcon, displayName: allTab.card },
  'cardora.card': { icon: CardIcon, displayName: allTab.cardoraCard },
  charge: { icon: PaymentIcon, displayName: allTab.charge },
  payment_intent: { icon: PaymentIcon, displayName: allTab.paymentIntent },
  payment_link: { icon: PaymentIcon, displayName: allTab.paymentLink },
  payment_record: { icon: PaymentIcon, displayName: allTab.paymentRecord },
  setup_intent: { icon: PaymentIcon, displayName: allTab.setupIntent },
  coupon: { icon: CouponIcon, displayName: allTab.coupon },
  customer: { icon: PeopleIcon, displayName: allTab.customer },
  guest_customer: { icon: PeopleIcon, displayName: allTab.customer },
  credit_note: { icon: InvoiceIcon, displayName: allTab.creditNote },
  invoice: { icon: InvoiceIcon, displayName: allTab.invoice },
  invoiceitem: { icon: InvoiceIcon, displayName: allTab.invoiceItem },
  payout: { icon: PayoutIcon, displayName: allTab.payout },
  price: { icon: CurrencyIcon, displayName: allTab.price },
  product: { icon: ProductIcon, displayName: allTab.product },
  quote: { icon: ReceiptIcon, displayName: allTab.quote },
  source: { icon: BalanceIcon, displayName: allTab.source },
  subscription: { icon: SubscriptionIcon, displayName: allTab.subscription },
  tax_rate: { icon: ChartIcon, displayName: allTab.taxRate },
  'kiosko.location': { icon: BusinessIcon, displayName: allTab.kioskoLocation },
  'kiosko.reader': { icon: ContactlessIcon, displayName: allTab.kioskoReader },
}

/** Any other type is named after itself: "v2_billing_meter" reads "V2 Billing Meter". */
export const searchObjectMetadata = (objectType: string): ObjectMetadata =>
  lookUp(knownObjects, objectType) ?? {
    icon: SearchIcon,
    displayName: objectType.split(/[_. ]/).map(capitalizeFirstLetter).join(' '),
  }

export function formatObjectName(intl: IntlObject, objectType: string, itemCount: number): string {
  const { displayName } = searchObjectMetadata(objectType)
  return typeof displayName === 'string' ? displayName : intl.formatMessage(displayName, { itemCount })
}

export const formatResultCount = (intl: IntlObject, itemCount: number): string =>
  intl.formatMessage(messages.results, { formattedNumber: intl.formatNumber(itemCount), itemCount })

export const searchCategoryIcon = (tabKey: PagedTabKey): IconComponent =>
  tabKey === 'payment_links' ? LinkIcon : searchObjectMetadata(pagedTabs[tabKey].supportedObjects[0]).icon
