// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type RetrieveFinancialAccountDisplayNameQuery = {
  v2RetrieveFinancialAccount: {
    id: string;
    type: string;
    display_name: string | null;
    status: string;
    storage: {
      funds_holding_structure: string | null;
      funds_usage_type: string | null;
    } | null;
  } | null;
};

export type RetrieveFinancialAccountDisplayNameQueryVariables = {
  id: string;
  v2Context: ZorvakContextInput;
};
