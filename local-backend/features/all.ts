import type { Feature } from '../api/endpoints'
import { accountStatus } from './accountStatus'
import { activation } from './activation'
import { analytics } from './analytics'
import { approvals } from './approvals'
import { balances } from './balances'
import { cards } from './cards'
import { charts } from './charts'
import { compartments } from './compartments'
import { customers } from './customers'
import { environments } from './environments'
import { events } from './events'
import { externalAccounts } from './externalAccounts'
import { feedback } from './feedback'
import { financialAccounts } from './financialAccounts'
import { financialAddresses } from './financialAddresses'
import { financing } from './financing'
import { flags } from './flags'
import { invoices } from './invoices'
import { objectPages } from './objectPages'
import { notifications } from './notifications'
import { observability } from './observability'
import { flows } from './flows'
import { payments } from './payments'
import { paymentsBalance } from './paymentsBalance'
import { payouts } from './payouts'
import { reauth } from './reauth'
import { reporting } from './reporting'
import { search } from './search'
import { session } from './session'
import { savedCards } from './savedCards'
import { subscriptions } from './subscriptions'
import { support } from './support'
import { tax } from './tax'
import { whatsNew } from './whatsNew'

/** Every feature's endpoints. One file a feature; add yours here. */
export const features: Feature[] = [
  accountStatus,
  activation,
  analytics,
  approvals,
  balances,
  cards,
  charts,
  compartments,
  customers,
  environments,
  events,
  externalAccounts,
  feedback,
  financialAccounts,
  financialAddresses,
  financing,
  flags,
  flows,
  notifications,
  invoices,
  payments,
  paymentsBalance,
  payouts,
  reauth,
  objectPages,
  observability,
  reporting,
  savedCards,
  search,
  session,
  subscriptions,
  support,
  tax,
  whatsNew,
]
