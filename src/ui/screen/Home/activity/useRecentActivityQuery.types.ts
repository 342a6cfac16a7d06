// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1EventsInput, V1ContextInput } from '@contracts/v1.types';

export type RecentActivityQuery = {
  v1Events: {
    data: Array<{
      id: string;
      type: string;
      created: number;
      customerEmail: string | null;
      data: {
        object: unknown;
      } | null;
    }>;
    hasMore: boolean;
  } | null;
};

export type RecentActivityQueryVariables = {
  input: OpenapiGetV1EventsInput;
  v1Context: V1ContextInput;
};
