// Written by scripts/graphql-types.mjs. Do not edit.

export type PaymentChargeFragment = {
  id: string;
  amount: number;
  amountRefunded: number | null;
  balanceTransaction: {
    id: string;
    fee: number | null;
    feeDetails: Array<{
      amount: number;
      currency: string;
      description: string | null;
      type: string | null;
    }> | null;
    currency: string | null;
  } | null;
  billingDetails: {
    name: string | null;
  } | null;
  captured: boolean | null;
  created: number;
  currency: string;
  description: string | null;
  disputed: boolean | null;
  dispute: {
    id: string;
    status: string;
    amount: number;
    currency: string;
    isChargeRefundable: boolean | null;
  } | null;
  refundable: boolean | null;
  fraudDetails: {
    zorvakReport: string | null;
  } | null;
  failureCode: string | null;
  failureMessage: string | null;
  outcome: {
    type: string | null;
    sellerMessage: string | null;
    reason: string | null;
  } | null;
  earlyFraudWarning: {
    id: string;
    fraudType: string | null;
    actionable: boolean | null;
  } | null;
  metadata: unknown;
  paymentMethod: string | null;
  paymentMethodDetails: {
    type: string | null;
    card: {
      brand: string | null;
      last4: string | null;
      issuer: string | null;
      expMonth: number | null;
      expYear: number | null;
    } | null;
    cardPresent: {
      brand: string | null;
      last4: string | null;
    } | null;
  } | null;
  receiptEmail: string | null;
  receiptUrl: string | null;
  refunded: boolean | null;
  refunds: {
    data: Array<{
      id: string;
      status: string | null;
      amount: number;
      destinationDetails: {
        id: string | null;
        card: {
          id: string | null;
          type: string | null;
        } | null;
      } | null;
    }> | null;
  } | null;
  status: string | null;
  object: string | null;
};
