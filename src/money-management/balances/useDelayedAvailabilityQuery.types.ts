// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type DelayedAvailabilityQuery = {
  v2ListTransactions: {
    data: Array<{
      id: string;
      category: string | null;
      statusTransitions: {
        postedAt: string | null;
      } | null;
      scheduleFundsAvailability: Array<{
        effectiveAt: string | null;
      }> | null;
    }>;
  } | null;
};

export type DelayedAvailabilityQueryVariables = {
  v2Context: ZorvakContextInput;
  flowId: string;
};
