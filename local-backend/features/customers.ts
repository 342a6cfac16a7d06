/*
 * Serves customers over REST straight from the caller's ledger. The list routes first narrow, sort
 * or rank the whole collection, then cut one page with pageAfter, and only the customers on that
 * page are turned into records. Guests are not stored as customers: they are derived from payments
 * that satisfy hasGuest, both in the unified list and in the lookup by guest id. Creating and
 * changing both need the customer_write right and share update, which checks its input before it
 * writes.
 */
import type { OpenapiPostV1CustomersInput } from '@contracts/v1.generated'
import { type Feature, get, post } from '../api/endpoints'
import { ApiError, missing } from '../api/errors'
import { isInRange, pageAfter } from '../api/lists'
import { requireRight } from '../auth/rights'
import { currentTime } from '../calendar'
import type { Customer } from '../ledger/customers'
import { entriesOf, newId } from '../ledger/ledger'
import { hasGuest, paymentsOfCustomer } from '../ledger/payments'
import { rankCustomers } from '../reports/rankCustomers'
import { subscriptionsOf } from '../seed/subscriptions'
import {
  customerOrDeletedRecord,
  customerRecord,
  customerRow,
  findCustomer,
  guestIdOf,
  guestRecord,
  isEmailAddress,
  paymentMethodRecord,
} from './customerRecords'
import { statusOf } from './subscriptionRecords'

export const customers: Feature = {
  rest: [
    get('/v1/customers', (input, { ledger }) => {
      const { coupon } = input
      const now = currentTime()
      // Without a coupon in the input this matches subscriptions that have no coupon either, but
      // the result is then ignored, because found falls back to all customers. Subscriptions that
      // are canceled as of now do not count as holding the coupon.
      const holders = subscriptionsOf(ledger)
        .filter((one) => one.coupon?.id === coupon && statusOf(one, now) !== 'canceled')
        .map(({ customerId }) => customerId)
      const found = coupon ? ledger.customers.filter(({ id }) => holders.includes(id)) : ledger.customers
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiGetV1Customers',
        data: page.map((customer) => customerRecord(ledger, customer)),
        has_more,
      }
    }),
    get('/v1/unified_customers_list', (input, caller) => {
      const { ledger } = caller
      const guests = entriesOf(ledger, 'payment')
        .filter(hasGuest)
        .map((payment) => ({
          id: guestIdOf(payment),
          created: payment.created,
          name: payment.payer.name,
          email: payment.payer.email,
          description: null,
          methods: [payment.method],
        }))
      // The spread builds a new array, so sorting does not reorder ledger.customers. Newest come
      // first; on equal times the sort is stable and leaves customers ahead of guests.
      const found = [...ledger.customers, ...guests]
        .filter(({ created }) => isInRange(created, input.created))
        .sort((one, other) => other.created - one.created)
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiCustomerUnifiedCustomersList',
        data: page.map((customer) => customerRow(caller, customer)),
        has_more,
      }
    }),
    post('/v1/customers', (input, caller) => {
      requireRight(caller, 'customer_write')
      // Starts from blank values so that update can treat creation like any other change: fields
      // absent from the input keep these defaults.
      const customer: Customer = {
        id: newId('cus'),
        created: currentTime(),
        name: '',
        email: null,
        description: null,
        metadata: {},
        currency: null,
        phone: null,
        address: null,
        methods: [],
      }
      // Must run before the unshift: update throws on an invalid e-mail address, and the ledger
      // then never receives the half-made customer.
      update(customer, input)
      // Puts the new customer at the front of the ledger, ahead of the older ones.
      caller.ledger.customers.unshift(customer)
      return customerRecord(caller.ledger, customer)
    }),
    post('/v1/customers/:customer', (input, caller) => {
      requireRight(caller, 'customer_write')
      const customer = findCustomer(caller.ledger, input.customer)
      update(customer, input)
      return customerRecord(caller.ledger, customer)
    }),
    get('/v1/customers/:customer', ({ customer: id }, { ledger }) => {
      const record = customerOrDeletedRecord(ledger, id)
      // A deleted customer is still answered as long as payments refer to the id. With no payments
      // either, the id counts as unknown.
      if ('deleted' in record && paymentsOfCustomer(ledger, id).length === 0) throw missing('customer')
      return record
    }),
    get('/ajax/all_customers', (input, { ledger }) => {
      const found = ledger.customers.filter(({ created }) => isInRange(created, input.created))
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiCustomerList',
        data: page.map((customer) => customerRecord(ledger, customer)),
        has_more,
      }
    }),
    get('/ajax/customer_spend_list', (input, { ledger }) => {
      // An empty sort_field falls back to gross_volume just like an absent one, because of the ||
      // operator.
      const { page, has_more } = pageAfter(rankCustomers(ledger, input.sort_field || 'gross_volume'), input)
      return {
        __typename: 'OpenapiCustomerList',
        data: page.map((customer) => customerRecord(ledger, customer)),
        has_more,
      }
    }),
    get('/v1/guest_customers/:guest_customer', ({ guest_customer: id }, { ledger, testMode }) => {
      // The guest id is computed from the payment, so the search recomputes it for each candidate
      // until one matches.
      const payment = entriesOf(ledger, 'payment').find((known) => hasGuest(known) && guestIdOf(known) === id)
      if (!payment) throw missing('guest customer')
      return guestRecord(ledger, payment, testMode)
    }),
    get('/v1/payment_methods/:payment_method', ({ payment_method: id }, { ledger }) => {
      // Saved methods of customers come before those used in payments, so find prefers the
      // customer's copy when both carry the same id.
      const methods = [
        ...ledger.customers.flatMap((customer) => customer.methods),
        ...entriesOf(ledger, 'payment').map((payment) => payment.method),
      ]
      const method = methods.find((known) => known.id === id)
      if (!method) throw missing('payment method')
      return paymentMethodRecord(ledger, method)
    }),
  ],
}

/** Changes the given fields; empty text clears one. A refusal changes nothing. */
function update(customer: Customer, { name, email, description }: OpenapiPostV1CustomersInput): void {
  const address = email?.trim()
  if (address && !isEmailAddress(address)) {
    throw new ApiError(400, { code: 'email_invalid', message: `Invalid email address: ${address}` })
  }
  // Undefined leaves a field as it is, while null or empty text clears it. A cleared name is an
  // empty string; a cleared e-mail address or description is null.
  if (name !== undefined) customer.name = name ?? ''
  if (email !== undefined) customer.email = address || null
  if (description !== undefined) customer.description = description || null
}
