import { customerOrDeletedFragment } from '@/ui/records/customer/queries/customerOrDeletedFragment'
import { gql } from '@wisp/data'

export const invoiceFragment = gql`
  fragment InvoiceFragment on OpenapiInvoice @params(expand: ["payment_intent", "customer"]) {
    id
    paid
    status
    created
    appliedBalance: applied_balance
    autoAdvance: auto_advance
    dueDate: due_date
    amountDue: amount_due
    amountPaid: amount_paid
    amountRemaining: amount_remaining
    total
    currency
    collectionMethod: collection_method
    number
    sendNextConfirmationReminderAt: send_next_confirmation_reminder_at
    paymentPending: payment_pending
    attempted
    postPaymentCreditNotesAmount: post_payment_credit_notes_amount
    subscriptionStatus: subscription_status
    nextPaymentAttempt: next_payment_attempt
    finalizedPaymentMethodTypes: finalized_payment_method_types
    hasPartialPayments: has_partial_payments
    hostedInvoiceUrl: hosted_invoice_url
    metadata
    paymentIntent: payment_intent {
      id
      nextAction: next_action {
        type
      }
    }
    amountsDue: amounts_due {
      dueDate: due_date
      status
    }
    scheduledPayment: scheduled_payment {
      created
      estimatedPaymentArrivalDate: estimated_payment_arrival_date
      paymentExecutionDate: payment_execution_date
    }
    customer {
      ...CustomerOrDeletedFragment
    }
    object
    deleted
  }
  ${customerOrDeletedFragment}
`
