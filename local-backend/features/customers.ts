import { type Feature, get, missing } from '../api/answers'
import { isCreatedIn, pageAfter } from '../api/pageAfter'
import { textOf } from '../api/parameters'
import { rankCustomers } from '../reports/rankCustomers'
import { customerRecord, guestIdOf, guestRecord, paymentMethodRecord } from './customerRecords'

export const customers: Feature = {
  rest: [
    get('/v1/customers/:customer', 'v1CustomersCustomer', ({ customer: id }, { ledger }) => {
      const customer = ledger.customers.find((known) => known.id === id)
      if (!customer) throw missing('customer')
      return customerRecord(ledger, customer)
    }),
    get('/ajax/all_customers', 'ajaxAllCustomers', (input, { ledger }) => {
      const found = ledger.customers.filter(({ created }) => isCreatedIn(created, input))
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiCustomerList',
        data: page.map((customer) => customerRecord(ledger, customer)),
        has_more,
      }
    }),
    get('/ajax/customer_spend_list', 'ajaxCustomerSpendList', (input, { ledger }) => {
      const { page, has_more } = pageAfter(rankCustomers(ledger, textOf(input, 'sort_field')), input)
      return {
        __typename: 'OpenapiCustomerList',
        data: page.map((customer) => customerRecord(ledger, customer)),
        has_more,
      }
    }),
    get(
      '/v1/guest_customers/:guest_customer',
      'v1GuestCustomersGuestCustomer',
      ({ guest_customer: id }, { ledger, testMode }) => {
        const payment = ledger.payments.find((known) => !known.customerId && guestIdOf(known) === id)
        if (!payment) throw missing('guest customer')
        return guestRecord(ledger, payment, testMode)
      },
    ),
    get(
      '/v1/payment_methods/:payment_method',
      'v1PaymentMethodsPaymentMethod',
      ({ payment_method: id }, { ledger }) => {
        const methods = [
          ...ledger.customers.flatMap((customer) => customer.methods),
          ...ledger.payments.map((payment) => payment.method),
        ]
        const method = methods.find((known) => known.id === id)
        if (!method) throw missing('payment method')
        return paymentMethodRecord(ledger, method)
      },
    ),
  ],
}
