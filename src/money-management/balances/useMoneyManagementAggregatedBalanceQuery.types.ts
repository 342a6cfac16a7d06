// Written by scripts/graphql-types.mjs. Do not edit.
import type { V1ContextInput } from '@contracts/v1.types';

export type MoneyManagementAggregatedBalanceQuery = {
  v1MoneyManagementBalanceSummary: {
    data: {
      targetCurrency: string | null;
      paymentsBalanceSummary: {
        aggregatedAvailable: number;
        aggregatedPending: number;
        byCurrency: Array<{
          currency: string;
          available: {
            amount: number;
          };
          availableInstant: {
            amount: number;
          };
          pending: {
            amount: number;
          };
        }> | null;
      } | null;
      financialAccounts: Array<{
        id: string;
        aggregatedAvailable: {
          value: number;
          currency: string;
        };
      }> | null;
      totalAggregatedAvailable: number;
    } | null;
  } | null;
};

export type MoneyManagementAggregatedBalanceQueryVariables = {
  v1Context: V1ContextInput;
};
