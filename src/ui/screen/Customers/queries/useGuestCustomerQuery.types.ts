// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1GuestCustomersGuestCustomerInput, V1ContextInput } from '@contracts/v1.types';

export type GuestCustomerQuery = {
  v1GuestCustomersGuestCustomer: {
    id: string;
    created: number;
    livemode: boolean | null;
    contact: {
      name: string | null;
      email: string | null;
      phone: string | null;
      address: {
        city: string | null;
        country: string | null;
        line1: string | null;
        line2: string | null;
        postalCode: string | null;
        state: string | null;
      } | null;
    } | null;
    paymentMethod: {
      id: string;
      type: string | null;
      card: {
        brand: string | null;
        last4: string | null;
        expMonth: number | null;
        expYear: number | null;
      } | null;
    } | null;
  } | null;
};

export type GuestCustomerQueryVariables = {
  input: OpenapiGetV1GuestCustomersGuestCustomerInput;
  v1Context: V1ContextInput;
};
