// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1PayoutsInput, V1ContextInput } from '@contracts/v1.types';

export type ActivityTypesPayoutsListComposableFragment = {
  v1Payouts: {
    data: Array<{
      id: string;
    }>;
  } | null;
};

export type ActivityTypesPayoutsListComposableFragmentVariables = {
  v1Context: V1ContextInput;
  input?: OpenapiGetV1PayoutsInput | null;
};
