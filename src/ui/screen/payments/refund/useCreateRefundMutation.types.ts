// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiPostV1RefundsInput, V1ContextInput } from '@contracts/v1.types';

export type CreateRefundMutation = {
  v1Refunds: {
    __typename: 'OpenapiRefund';
    id: string;
    amount: number;
    currency: string;
    status: string | null;
    reason: string | null;
    charge: {
      id: string;
    } | null;
    object: string | null;
  } | {
    __typename: 'OpenapiKioskoMerchantRefund';
  } | null;
};

export type CreateRefundMutationVariables = {
  input?: OpenapiPostV1RefundsInput | null;
  idempotencyKey?: string | null;
  v1Context: V1ContextInput;
};
