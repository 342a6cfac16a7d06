import { gql } from '@wisp/data'

/** The charge fields that the payment screens use, including fees, outcome and refunds. */
export const paymentChargeFragment = gql`
  fragment PaymentChargeFragment on OpenapiCharge
  @params(expand: ["balance_transaction", "dispute", "early_fraud_warning", "refunds"]) {
    id
    amount
    amountRefunded: amount_refunded
    balanceTransaction: balance_transaction {
      id
      fee
      feeDetails: fee_details {
        amount
        currency
        description
        type
      }
      currency
    }
    billingDetails: billing_details {
      name
    }
    captured
    created
    currency
    description
    disputed
    dispute {
      id
      status
      amount
      currency
      isChargeRefundable: is_charge_refundable
    }
    refundable
    fraudDetails: fraud_details {
      zorvakReport: zorvak_report
    }
    failureCode: failure_code
    failureMessage: failure_message
    outcome {
      type
      sellerMessage: seller_message
      reason
    }
    earlyFraudWarning: early_fraud_warning {
      id
      fraudType: fraud_type
      actionable
    }
    metadata
    paymentMethod: payment_method
    paymentMethodDetails: payment_method_details {
      type
      card {
        brand
        last4
        issuer
        expMonth: exp_month
        expYear: exp_year
      }
      cardPresent: card_present {
        brand
        last4
      }
    }
    receiptEmail: receipt_email
    receiptUrl: receipt_url
    refunded
    refunds {
      data {
        id
        status
        amount
        destinationDetails: destination_details {
          id
          card {
            id
            type
          }
        }
      }
    }
    status
    object
  }
`
