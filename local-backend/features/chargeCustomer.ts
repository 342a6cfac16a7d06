/*
 * Takes money from a saved card in one pass: pick the method, refuse if there is none or it
 * carries a decline code, convert the amount, then book a single payment entry. Both refusals come
 * before `book`, the one step that writes to the ledger, and new checks belong there too.
 */
import { refusal } from '../api/errors'
import { currentTime, day, startOfUtcDay } from '../calendar'
import type { Customer } from '../ledger/customers'
import { cardPayments, outside, type Payment } from '../ledger/entries'
import { exchange } from '../ledger/exchangeRates'
import { book, type Ledger, newId } from '../ledger/ledger'
import { feeOfPayment } from '../ledger/payments'
import { cardDeclined } from './testCards'

type Charge = {
  amount: number
  currency: string
  description: string
  /** The default card unless given. */
  methodId?: string | null | undefined
}

/** The default method unless an id is given. */
export const findMethod = ({ methods }: Customer, wanted: Charge['methodId']) =>
  methods.find(({ id }) => !wanted || id === wanted)

/** Charges a saved card of the customer. Throws, and books nothing, if there is none or it is declined. */
export function chargeCustomer(ledger: Ledger, customer: Customer, charge: Charge): Payment {
  const { amount, currency, description, methodId } = charge
  // An id that matches no method gives undefined, not the default card, so the charge is refused
  // rather than moved to another card.
  const method = findMethod(customer, methodId)
  if (!method) {
    throw refusal('missing_payment_method', 'This customer has no saved payment method to charge.')
  }
  if (method.declineCode) throw cardDeclined(method.declineCode)
  const now = currentTime()
  // The fee below is worked out from this converted amount, so it is in the ledger's currency,
  // while `amount` stays in the currency charged.
  const received = exchange(amount, currency, ledger.currency)
  return book(ledger, {
    type: 'payment',
    created: now,
    from: outside('customer', customer.id),
    to: cardPayments,
    amount,
    currency,
    converted: currency === ledger.currency ? null : { amount: received, currency: ledger.currency },
    fee: feeOfPayment(received),
    availableOn: startOfUtcDay(now) + 2 * day,
    chargeId: newId('ch'),
    customerId: customer.id,
    payer: customer,
    method,
    description,
    risk: 'normal',
    declineCode: null,
  })
}
