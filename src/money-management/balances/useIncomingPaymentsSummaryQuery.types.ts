// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1MoneyManagementBalanceSummaryInput, V1ContextInput } from '@contracts/v1.types';

export type IncomingPaymentsSummaryQuery = {
  v1MoneyManagementBalanceSummary: {
    data: {
      targetCurrency: string | null;
      paymentsBalanceSummary: {
        aggregatedPending: number;
        aggregatedSettlementReservedAvailable: number;
        aggregatedSettlementReservedPending: number;
        capabilities: {
          settlementReserve: {
            settlementReserveActive: boolean | null;
          } | null;
        } | null;
        aggregatedPendingByDate: Array<{
          date: number;
          amount: number;
        }> | null;
        byCurrency: Array<{
          currency: string;
          pending: {
            breakdown: {
              byDate: Array<{
                date: number;
                amount: number;
              }> | null;
            } | null;
          };
          reserves: {
            amount: number;
            breakdown: {
              settlementReservedAvailable: number;
              settlementReservedPending: number;
            } | null;
          };
        }> | null;
      } | null;
    } | null;
  } | null;
};

export type IncomingPaymentsSummaryQueryVariables = {
  input?: OpenapiGetV1MoneyManagementBalanceSummaryInput | null;
  v1Context: V1ContextInput;
};
