import type { Feature } from '../api/endpoints'
import { acceptingPayments } from './acceptingPayments'
import { accountStatus } from './accountStatus'
import { activation } from './activation'
import { analytics } from './analytics'
import { approvals } from './approvals'
import { balances } from './balances'
import { cardActivity } from './cardActivity'
import { cardholders } from './cardholders'
import { cards } from './cards'
import { catalogue } from './catalogue'
import { charts } from './charts'
import { compartments } from './compartments'
import { currencyConversion } from './currencyConversion'
import { customers } from './customers'
import { environments } from './environments'
import { events } from './events'
import { exchangeRates } from './exchangeRates'
import { externalAccounts } from './externalAccounts'
import { feedback } from './feedback'
import { files } from './files'
import { financialAccounts } from './financialAccounts'
import { financialAddresses } from './financialAddresses'
import { financing } from './financing'
import { flags } from './flags'
import { invoices } from './invoices'
import { mirrel } from './mirrel'
import { objectPages } from './objectPages'
import { notifications } from './notifications'
import { observability } from './observability'
import { flows } from './flows'
import { outboundPayments } from './outboundPayments'
import { paperChecks } from './paperChecks'
import { paymentLinks } from './paymentLinks'
import { payments } from './payments'
import { paymentsBalance } from './paymentsBalance'
import { payouts } from './payouts'
import { readerLocations } from './readerLocations'
import { reauth } from './reauth'
import { recipients } from './recipients'
import { reporting } from './reporting'
import { search } from './search'
import { session } from './session'
import { savedCards } from './savedCards'
import { subscriptions } from './subscriptions'
import { support } from './support'
import { tax } from './tax'
import { transfers } from './transfers'
import { waitlist } from './waitlist'
import { whatsNew } from './whatsNew'

/** Every feature's endpoints. One file a feature; add yours here. */
export const features: Feature[] = [
  acceptingPayments,
  accountStatus,
  activation,
  analytics,
  approvals,
  balances,
  cardActivity,
  cardholders,
  cards,
  catalogue,
  charts,
  compartments,
  currencyConversion,
  customers,
  environments,
  events,
  exchangeRates,
  externalAccounts,
  feedback,
  files,
  financialAccounts,
  financialAddresses,
  financing,
  flags,
  flows,
  mirrel,
  notifications,
  invoices,
  outboundPayments,
  paperChecks,
  paymentLinks,
  payments,
  paymentsBalance,
  payouts,
  readerLocations,
  reauth,
  objectPages,
  observability,
  recipients,
  reporting,
  savedCards,
  search,
  session,
  subscriptions,
  support,
  tax,
  transfers,
  waitlist,
  whatsNew,
]
