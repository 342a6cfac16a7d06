// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1CustomersCustomerInput, V1ContextInput } from '@contracts/v1.types';

export type CustomerQuery = {
  v1CustomersCustomer: {
    __typename: 'OpenapiCustomer';
    id: string;
    cacheContextKey: string | null;
    description: string | null;
    balance: number | null;
    currency: string | null;
    currencyLocked: boolean | null;
    lifetimeValue: {
      amount: number;
      currency: string;
    } | null;
    name: string | null;
    email: string | null;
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
};

export type CustomerQueryVariables = {
  input: OpenapiGetV1CustomersCustomerInput;
  v1Context: V1ContextInput;
};
