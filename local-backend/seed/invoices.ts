import { day } from '../calendar'
import type { Customer } from '../ledger/customers'
import type { Payment } from '../ledger/entries'
import { type Ledger, stateOf } from '../ledger/ledger'
import { paymentsOfCustomer } from '../ledger/payments'
import { catalogueOf } from './catalogue'
import type { Random } from './random'

/** In the ledger's currency. */
export type Invoice = {
  id: string
  created: number
  /** Null for a draft. */
  number: string | null
  customerId: string
  status: 'draft' | 'open' | 'paid' | 'uncollectible' | 'void'
  dueDate: number | null
  lines: { description: string; quantity: number; unitAmount: number }[]
  /** Entries of the ledger: an invoice moves no money itself. */
  payments: Payment[]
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

export const totalOf = ({ lines }: Invoice) =>
  lines.reduce((sum, { quantity, unitAmount }) => sum + quantity * unitAmount, 0)

export const amountPaidOf = ({ payments }: Invoice) => payments.reduce((sum, { amount }) => sum + amount, 0)

const paymentTerm = 14 * day

const unpaidInvoices = [
  { status: 'open', daysAgo: 3 },
  { status: 'draft', daysAgo: 1 },
  { status: 'open', daysAgo: 20 },
  { status: 'void', daysAgo: 26 },
  { status: 'uncollectible', daysAgo: 75 },
] as const

/** Invoices the oldest customers, the very oldest most often. The ledger must have its payments and catalogue. */
export function seedInvoices(ledger: Ledger, random: Random, now: number): void {
  const customers = ledger.customers.slice(-8).reverse()
  const goods = catalogueOf(ledger).prices.filter(({ recurring }) => !recurring)
  const invoices = invoicesOf(ledger)
  const add = (
    customer: Customer,
    fields: Pick<Invoice, 'created' | 'status' | 'lines' | 'payments'> & Partial<Invoice>,
  ) => {
    const dueDate = fields.status === 'draft' ? null : fields.created + paymentTerm
    invoices.push({ id: random.id('in'), number: null, customerId: customer.id, dueDate, ...fields })
  }

  customers.forEach((customer, index) => {
    const settled = paymentsOfCustomer(ledger, customer.id).filter(
      ({ status, children }) => status === 'succeeded' && children.length === 0,
    )
    settled.slice(0, index === 0 ? 5 : 2).forEach((payment, rank) => {
      const isHalfPaid = index === 0 && rank === 0
      const line = { description: payment.description, unitAmount: payment.amount }
      add(customer, {
        created: Math.max(customer.created, payment.created - day),
        status: isHalfPaid ? 'open' : 'paid',
        lines: [{ ...line, quantity: isHalfPaid ? 2 : 1 }],
        payments: [payment],
        ...(isHalfPaid && { dueDate: now + paymentTerm }),
      })
    })

    const unpaid = unpaidInvoices[index]
    const { product, unitAmount } = random.pick(goods.filter((price) => price.unitAmount !== null))
    if (unpaid && unitAmount) {
      add(customer, {
        created: Math.max(customer.created, now - unpaid.daysAgo * day),
        status: unpaid.status,
        lines: [{ description: product.name, quantity: random.integer(2, 12), unitAmount }],
        payments: [],
      })
    }
  })

  invoices.sort((one, other) => other.created - one.created)
  invoices
    .filter(({ status }) => status !== 'draft')
    .forEach((invoice, index, all) => (invoice.number = `INV-${1000 + all.length - index}`))

  const extras = [
    { description: 'Delivery surcharge', amount: 750 },
    { description: 'Gift wrapping', amount: 400 },
  ]
  extras.forEach((extra, index) => {
    const customer = customers[index]
    if (!customer) return
    const created = Math.max(customer.created, now - (index + 1) * day)
    invoiceItemsOf(ledger).push({ id: random.id('ii'), created, customerId: customer.id, ...extra })
  })
}
