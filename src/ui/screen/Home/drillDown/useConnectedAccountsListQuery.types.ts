// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1TillbookSearchInput, V1ContextInput } from '@contracts/v1.types';

export type ConnectedAccountsListQuery = {
  v1TillbookSearch: {
    count: number;
    data: Array<{
      __typename: 'OpenapiPaymentIntent' | 'OpenapiCharge' | 'OpenapiPaymentRecord' | 'OpenapiOtherSearchHit';
    } | {
      __typename: 'OpenapiPlatformConnectionZorvakType';
      id: string;
      cacheContextKey: string | null;
      nickname: string | null;
      email: string | null;
      created: number | null;
      object: string | null;
    }>;
  } | null;
};

export type ConnectedAccountsListQueryVariables = {
  input?: OpenapiGetV1TillbookSearchInput | null;
  v1Context: V1ContextInput;
};
