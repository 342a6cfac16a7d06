import { type Feature, get } from '../api/endpoints'
import { pageAfter } from '../api/lists'
import { invoicesOf } from '../seed/invoices'
import { invoiceRecord } from './invoiceRecords'

export const invoices: Feature = {
  rest: [
    get('/v1/invoices', (input, caller) => {
      const found = invoicesOf(caller.ledger).filter(
        ({ customerId }) => !input.customer || customerId === input.customer,
      )
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiGetV1Invoices',
        data: page.map((invoice) => invoiceRecord(caller, invoice)),
        has_more,
        total_count: found.length,
      }
    }),
  ],
}
