import { invoiceFragment } from '@/ui/records/invoice/invoiceFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { InvoiceQuery, InvoiceQueryVariables } from './useInvoiceQuery.generated'

export const invoiceQuery = gql<InvoiceQuery, InvoiceQueryVariables>`
  query InvoiceQuery($input: OpenapiGetV1InvoicesInvoiceInput!, $v1Context: V1ContextInput!) {
    v1InvoicesInvoice(input: $input, v1Context: $v1Context)
      @params(expand: ["subscription"])
      @rest(method: "GET", runtimePath: "/v1/invoices/:invoice") {
      id
      ...InvoiceFragment
      tax
      totalExcludingTax: total_excluding_tax
      description
      finalizedAt: finalized_at
      lines {
        data {
          id
          description
          amount
          currency
          quantity
        }
      }
      subscription {
        id
        status
        description
      }
    }
  }
  ${invoiceFragment}
`

export default function useInvoiceQuery(options?: V1QueryOptions<typeof invoiceQuery>) {
  return useV1Query(invoiceQuery, options)
}
