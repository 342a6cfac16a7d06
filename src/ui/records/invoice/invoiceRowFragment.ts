import { gql } from '@wisp/data'

/** What `InvoiceItem` shows, and what decides the status. The customer comes from the query that spreads this. */
export const invoiceRowFragment = gql`
  fragment InvoiceRowFragment on OpenapiInvoice {
    id
    paid
    status
    created
    autoAdvance: auto_advance
    dueDate: due_date
    amountPaid: amount_paid
    amountRemaining: amount_remaining
    total
    currency
    collectionMethod: collection_method
    number
    sendNextConfirmationReminderAt: send_next_confirmation_reminder_at
    paymentPending: payment_pending
    attempted
    subscriptionStatus: subscription_status
    nextPaymentAttempt: next_payment_attempt
    finalizedPaymentMethodTypes: finalized_payment_method_types
    hasPartialPayments: has_partial_payments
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
  }
`
