/*
 * Holds the texts of the customer section as message descriptors, which `CustomerDetailItem`
 * formats at render time with the current intl object.
 */
import { message } from '@wisp/intl'

export const customerDetailItemMessages = {
  customer: message({ id: 'tillbook_app.payment.customer', defaultMessage: 'Customer' }),
  guestCustomer: message({ id: 'tillbook_app.customerDetailItem.guestCustomer', defaultMessage: 'Guest' }),
  noCustomer: message({ id: 'tillbook_app.customerDetailItem.noCustomer', defaultMessage: 'No customer' }),
  deleted: message({ id: 'tillbook_app.customerDetailItem.deleted', defaultMessage: 'Deleted' }),
} as const
