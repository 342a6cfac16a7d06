/*
 * Shapes the ledger's customers, guests and saved cards into the records the API returns, without
 * changing the ledger. Fields that add up payments or lead to another record are functions, so
 * their work waits until they are called. This is needed because a customer leads to its card and
 * the card back to its customer: built at once, they would recurse without end.
 */
import type {
  OpenapiCustomer,
  OpenapiCustomerCustomerData,
  OpenapiCustomerResourceGuestCustomer,
  OpenapiDeletedCustomer,
  OpenapiPaymentMethod,
} from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { missing } from '../api/errors'
import type { Customer, PaymentMethod } from '../ledger/customers'
import { type Payment, receivedOf } from '../ledger/entries'
import type { Ledger } from '../ledger/ledger'
import { netOfPayment, paymentsOfCustomer } from '../ledger/payments'

/**
 * The guest's id is derived from the payment's, `pi_123` giving `gcus_123`, so it stays the same
 * on each request without being stored. `customerRow` tells guests by this prefix.
 */
export const guestIdOf = (payment: Payment) => payment.id.replace('pi_', 'gcus_')

export const isEmailAddress = (text: string) => /^[^@\s]+@[^@\s.]+(\.[^@\s.]+)+$/.test(text)

export function findCustomer(ledger: Ledger, id: string): Customer {
  const customer = ledger.customers.find((known) => known.id === id)
  if (!customer) throw missing('customer')
  return customer
}

export function customerRecord(ledger: Ledger, customer: Customer): OpenapiCustomer {
  // The first method is the default, the same choice that `findMethod` makes when no id is given.
  const method = customer.methods[0]
  return {
    __typename: 'OpenapiCustomer',
    id: customer.id,
    object: 'customer',
    name: customer.name,
    email: customer.email,
    description: customer.description,
    created: customer.created,
    metadata: customer.metadata,
    cache_context_key: null,
    balance: 0,
    currency: customer.currency,
    currency_locked: customer.currency !== null,
    // The fee is added back, so the value is counted before fees: a net of 97 with a fee of 3
    // counts as 100.
    lifetime_value: () => ({
      __typename: 'OpenapiCustomerResourceLifetimeValue',
      amount: paymentsOfCustomer(ledger, customer.id).reduce(
        (sum, payment) => sum + netOfPayment(payment) + payment.fee,
        0,
      ),
      currency: ledger.currency,
    }),
    spend_data: () => spendRecord(ledger, customer),
    default_source: null,
    invoice_settings: {
      __typename: 'OpenapiInvoiceSettingCustomerSetting',
      default_payment_method: method ? () => paymentMethodRecord(ledger, method) : null,
    },
  }
}

/** For an id that another record names: if the ledger no longer has the customer, it was deleted. */
export function customerOrDeletedRecord(
  ledger: Ledger,
  id: string,
): OpenapiCustomer | OpenapiDeletedCustomer {
  // Does not go through `findCustomer`, which would throw where a deleted record is the right
  // answer.
  const customer = ledger.customers.find((known) => known.id === id)
  if (customer) return customerRecord(ledger, customer)
  return {
    __typename: 'OpenapiDeletedCustomer',
    id,
    object: 'customer',
    deleted: true,
    cache_context_key: null,
  }
}

/** A customer or a guest as a row of the list that has both. */
export function customerRow(
  { business, testMode }: Caller,
  customer: Pick<Customer, 'id' | 'created' | 'name' | 'email' | 'description' | 'methods'>,
): OpenapiCustomerCustomerData {
  const { id, created, name, email, description } = customer
  // With no saved method this is undefined, and the four `primary_payment_method` fields become
  // null.
  const [method] = customer.methods
  return {
    __typename: 'OpenapiCustomerCustomerData',
    id,
    type: id.startsWith('gcus_') ? 'guest_customer' : 'customer',
    created,
    livemode: !testMode,
    name,
    delinquent: false,
    email,
    description,
    merchant: business.id,
    primary_payment_method_card_brand: method?.brand ?? null,
    primary_payment_method_last_4: method?.last4 ?? null,
    primary_payment_method_type: method ? 'card' : null,
    primary_payment_method_wallet_type: method?.wallet ?? null,
  }
}

function spendRecord(ledger: Ledger, customer: Customer) {
  // A payment in any other status is left out of both the sum and the count, whereas
  // `lifetime_value` goes over all the customer's payments.
  const paid = paymentsOfCustomer(ledger, customer.id).filter(({ status }) => status === 'succeeded')
  return {
    __typename: 'OpenapiCustomerSpendData' as const,
    gross_spend: paid.reduce((sum, payment) => sum + receivedOf(payment).amount, 0),
    num_payments: paid.length,
    currency: ledger.currency,
  }
}

export function paymentMethodRecord(ledger: Ledger, method: PaymentMethod): OpenapiPaymentMethod {
  // The owner is found by object identity, so pass the very object from the ledger; a copy with
  // the same id would come out without a customer. A card that no customer holds gets null.
  const owner = ledger.customers.find(({ methods }) => methods.includes(method))
  return {
    __typename: 'OpenapiPaymentMethod',
    id: method.id,
    object: 'payment_method',
    type: 'card',
    metadata: {},
    customer: owner ? () => customerRecord(ledger, owner) : null,
    card: {
      __typename: 'OpenapiPaymentMethodCard',
      brand: method.brand,
      last4: method.last4,
      exp_month: method.expMonth,
      exp_year: method.expYear,
      fingerprint: method.fingerprint,
      country: method.country,
      funding: method.funding,
    },
    us_bank_account: null,
  }
}

/** A payer without a customer record, built from their one payment. */
export function guestRecord(
  ledger: Ledger,
  payment: Payment,
  testMode: boolean,
): OpenapiCustomerResourceGuestCustomer {
  // There is no stored guest to read, so the contact comes from the payer and the creation time is
  // that of the payment.
  return {
    __typename: 'OpenapiCustomerResourceGuestCustomer',
    id: guestIdOf(payment),
    object: 'guest_customer',
    created: payment.created,
    livemode: !testMode,
    contact: {
      __typename: 'OpenapiCustomerResourceContact',
      name: payment.payer.name,
      email: payment.payer.email,
      phone: null,
      address: null,
    },
    payment_method: () => paymentMethodRecord(ledger, payment.method),
  }
}
