// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1DisputesDisputeInput, V1ContextInput } from '@contracts/v1.types';

export type DisputeDetailQuery = {
  v1DisputesDispute: {
    id: string;
    amount: number;
    currency: string;
    created: number;
    metadata: unknown;
    status: string;
    reason: string | null;
    charge: {
      id: string;
      amount: number;
      currency: string;
      description: string | null;
    } | null;
    evidenceDetails: {
      dueBy: number | null;
      hasEvidence: boolean | null;
      pastDue: boolean | null;
      submissionCount: number | null;
    } | null;
  } | null;
};

export type DisputeDetailQueryVariables = {
  input: OpenapiGetV1DisputesDisputeInput;
  v1Context: V1ContextInput;
};
