/*
 * Keeps a ledger's invoices and pending invoice items, works out what they come to, and fills them
 * with examples. Totals are computed from lines, tax, credit and payments each time, while the
 * status is stored and has to be set by whoever changes an invoice. Seeding starts with
 * subscriptions, goes on to payments already in the ledger, and then adds made-up cases. A set of
 * billed payments keeps later steps from picking them again. Sorting and numbering come after all
 * invoices are added.
 */
import type { OpenapiInvoice } from '@contracts/v1.generated'
import { day } from '../calendar'
import type { Customer } from '../ledger/customers'
import type { Payment } from '../ledger/entries'
import { entriesOf, type Ledger, stateOf } from '../ledger/ledger'
import { paymentsOfCustomer } from '../ledger/payments'
import { costOf, type PricedItem } from '../ledger/prices'
import { catalogueOf, type Coupon } from './catalogue'
import type { Random } from './random'
import { periodOfItems, type Subscription, subscriptionsOf } from './subscriptions'

/**
 * The amount is for the whole line, not for one unit, and is negative for a discount.
 */
export type InvoiceLine = { description: string; quantity: number; amount: number }

export type Invoice = {
  id: string
  /** The ledger's own, unless given. */
  currency?: string
  created: number
  /** Null for a draft. */
  number: string | null
  customerId: string
  status: 'draft' | 'open' | 'paid' | 'uncollectible' | 'void'
  /**
   * Null for a draft, and for a subscription's invoice, which is charged rather than sent.
   */
  dueDate: number | null
  lines: InvoiceLine[]
  /** Entries of the ledger: an invoice moves no money itself. */
  payments: Payment[]
  tax?: number
  memo?: string
  subscription?: Subscription
  /** Paid some other way, such as in cash. */
  paidOutOfBand?: number
  /** Taken from what the business owes the customer. */
  credit?: number
  /** How the record differs from that of an ordinary invoice. */
  record?: Partial<OpenapiInvoice>
}

/** A charge that waits for the customer's next invoice. */
export type InvoiceItem = {
  id: string
  created: number
  customerId: string
  description: string
  amount: number
}

/** Newest first. */
export const invoicesOf = (ledger: Ledger): Invoice[] => stateOf(ledger, 'invoices', () => [])

/** Newest first. */
export const invoiceItemsOf = (ledger: Ledger): InvoiceItem[] => stateOf(ledger, 'invoiceItems', () => [])

/**
 * A coupon is a negative line, so it is already taken off here. No lines give 0.
 */
export const subtotalOf = ({ lines }: Pick<Invoice, 'lines'>) =>
  lines.reduce((sum, { amount }) => sum + amount, 0)

/**
 * Needs only lines and tax, so addSubscriptionInvoice can call it before there is an invoice.
 */
export const totalOf = (invoice: Pick<Invoice, 'lines' | 'tax'>) => subtotalOf(invoice) + (invoice.tax ?? 0)

/**
 * The sum starts from what was paid out of band: 500 in cash and a payment of 3,000 make 3,500.
 */
export const amountPaidOf = ({ payments, paidOutOfBand = 0 }: Invoice) =>
  payments.reduce((sum, { amount }) => sum + amount, paidOutOfBand)

/**
 * A total of 10,000 with a credit of 1,000 and payments of 4,000 leaves 5,000. Status is not
 * considered, so a paid invoice whose rest was forgiven still shows a remainder.
 */
export const amountRemainingOf = (invoice: Invoice) =>
  totalOf(invoice) - (invoice.credit ?? 0) - amountPaidOf(invoice)

/** A subscription that waited for this invoice goes on. */
export function markPaid(invoice: Invoice): void {
  // Only the status changes here; payments and paidOutOfBand stay as they are.
  invoice.status = 'paid'
  if (invoice.subscription) invoice.subscription.trouble = null
}

/**
 * Compares by identity, so pass the ledger's own payment object; a copy finds nothing.
 */
export const invoiceOfPayment = (ledger: Ledger, payment: Payment) =>
  invoicesOf(ledger).find(({ payments }) => payments.includes(payment))

/**
 * Drafts have no number and are not counted: after three numbered invoices comes INV-1004.
 * Numbered invoices must stay in the list, since removing one would make this repeat a number in
 * use.
 */
export const nextInvoiceNumber = (ledger: Ledger) =>
  `INV-${1001 + invoicesOf(ledger).filter(({ number }) => number).length}`

/** What a subscription charges for one period. A preview and the invoice itself both come from here. */
export function linesOf(
  items: readonly Omit<PricedItem, 'id'>[],
  coupon: Coupon | null = null,
): InvoiceLine[] {
  // Items need no id, so a preview can pass ones that do not belong to a subscription yet.
  const lines = items.map((item) => ({
    description: item.price.product.name,
    quantity: item.quantity,
    amount: costOf(item),
  }))
  if (!coupon) return lines
  const subtotal = subtotalOf({ lines })
  const { discount, name } = coupon
  // 15 percent of 2,999 is 449.85, which rounds to 450. A fixed discount is taken as it is.
  const off = 'percent' in discount ? Math.round((subtotal * discount.percent) / 100) : discount.amount
  // The discount stops at the subtotal: 5,000 off 3,000 becomes a line of -3,000, so the total is
  // zero rather than negative.
  return [...lines, { description: name, quantity: 1, amount: -Math.min(off, subtotal) }]
}

const paymentTerm = 14 * day

type Terms = Pick<Invoice, 'customerId' | 'created' | 'status' | 'lines'> & Partial<Invoice>

/** Invoices the oldest customers, the very oldest most often. The ledger must have everything else. */
export function seedInvoices(ledger: Ledger, random: Random, now: number): void {
  // Customers are newest first, so the last sixteen are the oldest, and reversing puts the very
  // oldest at index 0.
  const customers = ledger.customers.slice(-16).reverse()
  const [oldest, regular] = customers
  if (!oldest) return
  const invoices = invoicesOf(ledger)
  // Terms are spread last and win over the defaults, so an explicit null due date replaces the
  // usual 14 days.
  const add = (terms: Terms) => {
    const dueDate = terms.status === 'draft' ? null : terms.created + paymentTerm
    invoices.push({ id: random.id('in'), number: null, dueDate, payments: [], ...terms })
  }
  // One-off, active prices in the ledger's currency with a nonzero unit amount and no bucket.
  // order picks from these, so the catalogue must be seeded first.
  const goods = catalogueOf(ledger).prices.filter(
    ({ recurring, unitAmount, bucket, currency, active }) =>
      !recurring && unitAmount && !bucket && active && currency === ledger.currency,
  )
  const order = (): InvoiceLine[] => {
    const item = { price: random.pick(goods), quantity: random.integer(2, 12) }
    return linesOf([item])
  }

  // Subscriptions go first, so that the set below already holds their payments and no ordinary
  // invoice claims them.
  for (const subscription of subscriptionsOf(ledger)) addSubscriptionInvoice(ledger, add, subscription, now)
  const isBilled = new Set(invoices.flatMap(({ payments }) => payments))
  // Reads isBilled at the moment of the call, so the result shrinks as payments are billed; call
  // it again rather than keep an old list.
  const settledBy = (customer: Customer) =>
    paymentsOfCustomer(ledger, customer.id).filter(
      (payment) =>
        payment.status === 'succeeded' &&
        payment.children.length === 0 &&
        !payment.converted &&
        !isBilled.has(payment),
    )
  const lineOf = ({ description, amount }: Payment) => ({ description, quantity: 1, amount })

  customers.forEach((customer, index) => {
    // Up to five invoices for the oldest customer and two for each of the others.
    settledBy(customer)
      .slice(0, index === 0 ? 5 : 2)
      .forEach((payment, rank) => {
        // The line is doubled to leave half unpaid: a payment of 3,000 goes on an invoice of
        // 6,000. Its due date is moved past now, so it is not overdue.
        const isHalfPaid = index === 0 && rank === 0
        const { description, amount } = payment
        isBilled.add(payment)
        // Dated a day before its payment, but no earlier than the customer's own creation.
        add({
          customerId: customer.id,
          created: Math.max(customer.created, payment.created - day),
          status: isHalfPaid ? 'open' : 'paid',
          lines: isHalfPaid ? [{ description, quantity: 2, amount: amount * 2 }] : [lineOf(payment)],
          payments: [payment],
          ...(isHalfPaid && { dueDate: now + paymentTerm }),
        })
      })
  })

  // Paid in 21 parts, and not yet in full.
  if (regular) {
    // The last part is taken as the earliest, which relies on payments being listed newest first.
    // There may be fewer than 21. Each part has a line of the same amount, so what remains is
    // exactly the 400.00 for the oven.
    const parts = settledBy(regular).slice(0, 21)
    const first = parts.at(-1)
    if (first) {
      parts.forEach((payment) => isBilled.add(payment))
      add({
        customerId: regular.id,
        created: Math.max(regular.created, first.created - day),
        status: 'open',
        dueDate: now + 60 * day,
        lines: [...parts.map(lineOf), { description: 'Oven hire', quantity: 1, amount: 400_00 }],
        payments: parts,
        memo: 'Pay whenever you come by.',
      })
    }
  }

  // Open invoices fall due 14 days after creation unless a case says otherwise: one from 20 days
  // ago is 6 days overdue, one from 3 days ago is not. A customer created later than that moves
  // the dates forward.
  const cases: (Partial<Invoice> & Pick<Invoice, 'status'> & { daysAgo: number })[] = [
    { status: 'open', daysAgo: 3 },
    { status: 'draft', daysAgo: 1 },
    { status: 'open', daysAgo: 20 },
    { status: 'void', daysAgo: 26 },
    { status: 'uncollectible', daysAgo: 75 },
    { status: 'draft', daysAgo: 2, record: { auto_advance: true } },
    {
      status: 'open',
      daysAgo: 4,
      record: { ...charged, payment_pending: true, finalized_payment_method_types: ['us_bank_account'] },
    },
    {
      status: 'open',
      daysAgo: 16,
      record: {
        scheduled_payment: {
          __typename: 'OpenapiInvoicesResourceScheduledPayment',
          created: now - day,
          estimated_payment_arrival_date: now + 5 * day,
          payment_execution_date: now + 2 * day,
        },
      },
    },
    { status: 'open', daysAgo: 0.2, record: { ...charged, attempted: false } },
    {
      status: 'open',
      daysAgo: 8,
      record: {
        amounts_due: [
          { __typename: 'OpenapiPaymentPlanAmount', due_date: now - 2 * day, status: 'open' },
          { __typename: 'OpenapiPaymentPlanAmount', due_date: now + 28 * day, status: 'open' },
        ],
      },
      dueDate: now + 28 * day,
    },
    { status: 'open', daysAgo: 5, credit: 10_00 },
    { status: 'open', daysAgo: 6, record: { post_payment_credit_notes_amount: 500 } },
  ]
  cases.forEach(({ daysAgo, ...terms }, index) => {
    // Wraps around when there are fewer customers than cases: with five customers, the sixth case
    // goes to the first again.
    const customer = customers[index % customers.length] ?? oldest
    const lines = order()
    // Rounded down because daysAgo can be a fraction, as in 0.2.
    const created = Math.max(customer.created, Math.floor(now - daysAgo * day))
    // New York's sales tax, on every other invoice.
    const tax = index % 2 === 0 ? Math.round(subtotalOf({ lines }) * 0.08875) : undefined
    add({ customerId: customer.id, created, lines, tax, ...terms })
  })

  // Half was paid, and the rest forgiven.
  const [forgiven] = settledBy(regular ?? oldest)
  // Needs a second customer. The invoice is marked paid although its total is twice the payment.
  if (forgiven?.customerId && regular) {
    const { description, amount, customerId, created } = forgiven
    const lines = [{ description, quantity: 2, amount: amount * 2 }]
    add({ customerId, created: created - day, status: 'paid', lines, payments: [forgiven] })
  }
  // A customer id that no customer has, as seedSpecialCustomers leaves on one payment. Guests have
  // no id and are passed over.
  const known = new Set(ledger.customers.map(({ id }) => id))
  const ofDeleted = entriesOf(ledger, 'payment').find(
    ({ customerId }) => customerId && !known.has(customerId),
  )
  if (ofDeleted?.customerId) {
    const { customerId, created } = ofDeleted
    add({
      customerId,
      created: created - day,
      status: 'paid',
      lines: [lineOf(ofDeleted)],
      payments: [ofDeleted],
    })
  }

  // Numbers follow this order, so it must come first. Of three that are not drafts, the newest
  // gets INV-1003 and the oldest INV-1001, and nextInvoiceNumber goes on with INV-1004.
  invoices.sort((one, other) => other.created - one.created)
  invoices
    .filter(({ status }) => status !== 'draft')
    .forEach((invoice, index, all) => (invoice.number = `INV-${1000 + all.length - index}`))

  const extras = [
    { description: 'Delivery surcharge', amount: 750 },
    { description: 'Gift wrapping', amount: 400 },
  ]
  // The first is a day old and the second two, which keeps the items newest first unless a
  // customer is newer than that.
  extras.forEach((extra, index) => {
    const customer = customers[index]
    if (!customer) return
    const created = Math.max(customer.created, now - (index + 1) * day)
    invoiceItemsOf(ledger).push({ id: random.id('ii'), created, customerId: customer.id, ...extra })
  })
}

/** Charged to the customer's card, rather than sent to be paid. */
const charged = { collection_method: 'charge_automatically', attempted: true, due_date: null }

/** The one that began a renewal, and those that a subscription in trouble waits for. */
function addSubscriptionInvoice(
  ledger: Ledger,
  add: (terms: Terms) => void,
  subscription: Subscription,
  now: number,
): void {
  const { customerId, items, coupon, created, trouble } = subscription
  const terms = { customerId, lines: linesOf(items, coupon), subscription, dueDate: null }
  // Nothing links a subscription to its payment, so it is matched by customer, exact time and
  // total after the coupon. Change how either is computed and the invoice no longer finds its
  // payment.
  const payment = paymentsOfCustomer(ledger, customerId).find(
    (known) => known.created === created && known.amount === totalOf(terms) && known.status === 'succeeded',
  )
  // A payment found takes precedence over any trouble. A subscription with neither gets no
  // invoice.
  if (payment) {
    add({ ...terms, created, status: 'paid', payments: [payment], record: charged })
  } else if (trouble === 'incomplete') {
    // The very first charge is still open, so the invoice dates from the start of the
    // subscription.
    add({ ...terms, created, status: 'open', record: { ...charged, subscription_status: 'incomplete' } })
  } else if (trouble === 'past_due') {
    // The renewal is what failed, so the invoice dates from one period after the start. Another
    // attempt is planned, unlike for an unpaid one.
    const record = { ...charged, next_payment_attempt: now + 2 * day }
    add({ ...terms, created: created + periodOfItems(items), status: 'open', record })
  } else if (trouble === 'unpaid') {
    add({ ...terms, created: created + periodOfItems(items), status: 'open', record: charged })
  }
}
