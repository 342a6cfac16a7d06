// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1PaymentRecordsIdInput, V1ContextInput } from '@contracts/v1.types';

export type PaymentDetailCrateoPagePaymentRecordQuery = {
  v1PaymentRecordsId: {
    id: string;
    created: number;
    description: string | null;
    object: string | null;
    amount: {
      currency: string;
      value: number;
    } | null;
    amountAuthorized: {
      currency: string;
      value: number;
    } | null;
    amountRequested: {
      currency: string;
      value: number;
    } | null;
    amountRefunded: {
      currency: string;
      value: number;
    } | null;
    amountCanceled: {
      currency: string;
      value: number;
    } | null;
    amountDisputed: {
      currency: string;
      value: number;
    } | null;
    amountFailed: {
      currency: string;
      value: number;
    } | null;
    amountGuaranteed: {
      currency: string;
      value: number;
    } | null;
    customerDetails: {
      customer: string | null;
      email: string | null;
      name: string | null;
      phone: string | null;
    } | null;
    paymentReference: string | null;
    metadata: unknown;
    paymentMethodDetails: {
      custom: {
        displayName: string | null;
        type: string | null;
      } | null;
      paymentMethod: string | null;
      type: string | null;
    } | null;
  } | null;
};

export type PaymentDetailCrateoPagePaymentRecordQueryVariables = {
  input: OpenapiGetV1PaymentRecordsIdInput;
  v1Context: V1ContextInput;
};
