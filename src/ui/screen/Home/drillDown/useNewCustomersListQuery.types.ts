// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetAjaxAllCustomersInput, V1ContextInput } from '@contracts/v1.types';

export type NewCustomersListQuery = {
  ajaxAllCustomers: {
    data: Array<{
      __typename: 'OpenapiCustomer';
      id: string;
      cacheContextKey: string | null;
      name: string | null;
      email: string | null;
      created: number;
      object: string | null;
    } | {
      __typename: 'OpenapiCustomerResourceGuestCustomer';
      id: string;
      created: number;
      contact: {
        name: string | null;
        email: string | null;
      } | null;
      object: string | null;
    }>;
    hasMore: boolean;
  } | null;
};

export type NewCustomersListQueryVariables = {
  input?: OpenapiGetAjaxAllCustomersInput | null;
  v1Context: V1ContextInput;
};
