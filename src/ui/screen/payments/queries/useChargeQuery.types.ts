// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1ChargesChargeInput, V1ContextInput } from '@contracts/v1.types';

export type ChargeQuery = {
  v1ChargesCharge: {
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
    customer: {
      __typename: 'OpenapiCustomer';
      id: string;
      cacheContextKey: string | null;
      name: string | null;
      email: string | null;
      description: string | null;
      created: number;
      metadata: unknown;
      defaultSource: {
        __typename: 'OpenapiAlipayAccount' | 'OpenapiBitcoinReceiver';
        id: string;
        object: string | null;
      } | {
        __typename: 'OpenapiBankAccount';
        id: string;
        bankName: string | null;
        last4: string | null;
        object: string | null;
      } | {
        __typename: 'OpenapiCard';
        id: string;
        brand: string | null;
        last4: string | null;
        object: string | null;
      } | {
        __typename: 'OpenapiSource';
        id: string;
        type: string | null;
        card: {
          brand: string | null;
          last4: string | null;
        } | null;
        achCreditTransfer: {
          bankName: string | null;
          accountNumber: string | null;
        } | null;
        object: string | null;
      } | null;
      invoiceSettings: {
        defaultPaymentMethod: {
          id: string;
          object: string | null;
          type: string | null;
          card: {
            brand: string | null;
            last4: string | null;
          } | null;
          usBankAccount: {
            bankName: string | null;
            last4: string | null;
          } | null;
        } | null;
      } | null;
      object: string | null;
    } | {
      __typename: 'OpenapiDeletedCustomer';
      id: string;
      cacheContextKey: string | null;
      object: string | null;
      deleted: boolean;
    } | null;
    invoice: {
      id: string;
      number: string | null;
      total: number;
      currency: string;
      status: string | null;
      created: number;
      object: string | null;
      deleted: boolean | null;
    } | null;
  } | null;
};

export type ChargeQueryVariables = {
  input: OpenapiGetV1ChargesChargeInput;
  v1Context: V1ContextInput;
};
