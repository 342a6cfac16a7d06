// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type UpdateFinancialAccountNameMutation = {
  v2UpdateFinancialAccount: {
    id: string;
    displayName: string | null;
  } | null;
};

export type UpdateFinancialAccountNameMutationVariables = {
  financialAccountId: string;
  displayName: string;
  v2Context: ZorvakContextInput;
};
