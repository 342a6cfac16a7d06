// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1PaymentMethodsPaymentMethodInput, V1ContextInput } from '@contracts/v1.types';

export type PaymentMethodQuery = {
  v1PaymentMethodsPaymentMethod: {
    id: string;
    metadata: unknown;
    type: string | null;
    customer: {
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
    } | null;
    card: {
      brand: string | null;
      last4: string | null;
      expMonth: number | null;
      expYear: number | null;
      fingerprint: string | null;
      country: string | null;
      funding: string | null;
    } | null;
  } | null;
};

export type PaymentMethodQueryVariables = {
  input?: OpenapiGetV1PaymentMethodsPaymentMethodInput | null;
  v1Context: V1ContextInput;
};
