// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1DisputesInput, V1ContextInput } from '@contracts/v1.types';

export type DisputesListQuery = {
  v1Disputes: {
    data: Array<{
      id: string;
      amount: number;
      currency: string;
      created: number;
      status: string;
      reason: string | null;
      evidenceDetails: {
        dueBy: number | null;
        pastDue: boolean | null;
      } | null;
    }>;
    hasMore: boolean;
  } | null;
};

export type DisputesListQueryVariables = {
  input?: OpenapiGetV1DisputesInput | null;
  v1Context: V1ContextInput;
};
