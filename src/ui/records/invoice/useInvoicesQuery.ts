import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { invoiceFragment } from './invoiceFragment'
import type { InvoicesQuery, InvoicesQueryVariables } from './useInvoicesQuery.generated'

export const invoicesQuery = gql<InvoicesQuery, InvoicesQueryVariables>`
  query InvoicesQuery($input: OpenapiGetV1InvoicesInput, $v1Context: V1ContextInput!) {
    v1Invoices(input: $input, v1Context: $v1Context)
      @params(expand: ["total_count"])
      @rest(method: "GET", runtimePath: "/v1/invoices") {
      data {
        id
        ...InvoiceFragment
      }
      hasMore: has_more
      totalCount: total_count
    }
  }
  ${invoiceFragment}
`

/** Invoices newest first: all of the business's, or one customer's. */
export default function useInvoicesQuery(options?: V1QueryOptions<typeof invoicesQuery>) {
  return useV1Query(invoicesQuery, options)
}
