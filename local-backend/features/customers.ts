import { type Feature, get } from '../api/endpoints'
import { missing } from '../api/errors'
import { isInRange, pageAfter } from '../api/lists'
import { entriesOf } from '../ledger/ledger'
import { hasGuest, paymentsOfCustomer } from '../ledger/payments'
import { rankCustomers } from '../reports/rankCustomers'
import {
  customerOrDeletedRecord,
  customerRecord,
  guestIdOf,
  guestRecord,
  paymentMethodRecord,
} from './customerRecords'

export const customers: Feature = {
  rest: [
    get('/v1/customers/:customer', ({ customer: id }, { ledger }) => {
      const record = customerOrDeletedRecord(ledger, id)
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
      const { page, has_more } = pageAfter(rankCustomers(ledger, input.sort_field || 'gross_volume'), input)
      return {
        __typename: 'OpenapiCustomerList',
        data: page.map((customer) => customerRecord(ledger, customer)),
        has_more,
      }
    }),
    get('/v1/guest_customers/:guest_customer', ({ guest_customer: id }, { ledger, testMode }) => {
      const payment = entriesOf(ledger, 'payment').find((known) => hasGuest(known) && guestIdOf(known) === id)
      if (!payment) throw missing('guest customer')
      return guestRecord(ledger, payment, testMode)
    }),
    get('/v1/payment_methods/:payment_method', ({ payment_method: id }, { ledger }) => {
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
