import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { InvoicePaymentsQuery, InvoicePaymentsQueryVariables } from './useInvoicePaymentsQuery.generated'

const invoicePaymentsListItemFragment = gql`
  fragment InvoicePaymentsListItemFragment on OpenapiInvoicesInvoicePayment {
    id
    amountRequested: amount_requested
    created
    currency
    payment {
      paymentIntent: payment_intent {
        id
      }
      paymentRecord: payment_record {
        id
      }
    }
    object
  }
`

export const invoicePaymentsQuery = gql<InvoicePaymentsQuery, InvoicePaymentsQueryVariables>`
  query InvoicePaymentsQuery($input: OpenapiGetV1InvoicesInvoicePaymentsInput!, $v1Context: V1ContextInput!) {
    v1InvoicesInvoicePayments(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/invoices/:invoice/payments") {
      data {
        id
        ...InvoicePaymentsListItemFragment
      }
      hasMore: has_more
    }
  }
  ${invoicePaymentsListItemFragment}
`

/** An invoice's payments, newest first. */
export default function useInvoicePaymentsQuery(options?: V1QueryOptions<typeof invoicePaymentsQuery>) {
  return useV1Query(invoicePaymentsQuery, {
    expectedErrors: ['resource_missing', 'more_permissions_required_for_application'],
    ...options,
  })
}
