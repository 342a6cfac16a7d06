// Written by scripts/graphql-types.mjs. Do not edit.
import type { V1ContextInput } from '@contracts/v1.types';

export type ActivityTypesBalanceSummaryComposableFragment = {
  v1MoneyManagementBalanceSummary: {
    data: {
      financialAccounts: Array<{
        id: string;
        type: string;
      }> | null;
    } | null;
  } | null;
};

export type ActivityTypesBalanceSummaryComposableFragmentVariables = {
  v1Context: V1ContextInput;
};
