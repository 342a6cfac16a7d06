// Written by scripts/graphql-types.mjs. Do not edit.

export type PaymentCustomerFragment = {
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
};
