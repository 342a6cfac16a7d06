// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetAjaxCustomerSpendListInput, V1ContextInput } from '@contracts/v1.types';

export type CustomerSpendListQuery = {
  ajaxCustomerSpendList: {
    data: Array<{
      __typename: 'OpenapiCustomer';
      id: string;
      cacheContextKey: string | null;
      name: string | null;
      email: string | null;
      created: number;
      spendData: {
        grossSpend: number;
        numPayments: number;
        currency: string;
      } | null;
      object: string | null;
    } | {
      __typename: 'OpenapiCustomerResourceGuestCustomer';
      id: string;
      created: number;
      object: string | null;
    }>;
    hasMore: boolean;
  } | null;
};

export type CustomerSpendListQueryVariables = {
  input?: OpenapiGetAjaxCustomerSpendListInput | null;
  v1Context: V1ContextInput;
};
