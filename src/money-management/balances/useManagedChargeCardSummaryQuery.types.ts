// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1ManagedChargeCardSummaryInput, V1ContextInput } from '@contracts/v1.types';

export type ManagedChargeCardSummaryQuery = {
  v1ManagedChargeCardSummary: {
    creditLimit: number | null;
    currency: string | null;
    financialAccount: string | null;
    nextPaymentDueDate: number | null;
    nextStatementCloseDate: number | null;
    rewardsEarnedThisMonth: number | null;
    rewardsEarnedAllTime: number | null;
    statementBalance: number | null;
  } | null;
};

export type ManagedChargeCardSummaryQueryVariables = {
  input?: OpenapiGetV1ManagedChargeCardSummaryInput | null;
  v1Context: V1ContextInput;
};
