// Written by scripts/graphql-types.mjs. Do not edit.
import type { V1ContextInput } from '@contracts/v1.types';

export type MoneyManagementAccountsSummaryQuery = {
  v1MoneyManagementBalanceSummary: {
    data: {
      targetCurrency: string | null;
      totalAggregatedAvailable: number;
      paymentsBalanceSummary: {
        aggregatedAvailable: number;
        aggregatedPending: number;
        byCurrency: Array<{
          currency: string;
          available: {
            amount: number;
            breakdown: {
              bySourceType: Array<{
                sourceType: string;
                amount: number;
              }> | null;
              byBalanceType: Array<{
                balanceType: string;
                amount: number;
              }> | null;
            } | null;
          };
          availableCardora: number | null;
          pending: {
            amount: number;
            breakdown: {
              bySourceType: Array<{
                sourceType: string;
                amount: number;
              }> | null;
              byBalanceType: Array<{
                balanceType: string;
                amount: number;
              }> | null;
              byDate: Array<{
                date: number;
                amount: number;
              }> | null;
            } | null;
          };
          refundAndDisputePrefunding: number | null;
          reserves: {
            amount: number;
            breakdown: {
              riskReserves: number;
              plexaReserves: number;
              paymentNetworkReserves: Array<{
                paymentNetwork: string;
                amount: number;
              }> | null;
            } | null;
          };
        }> | null;
      } | null;
      financialAccounts: Array<{
        id: string;
        created: number;
        status: string;
        displayName: string | null;
        type: string;
        aggregatedAvailable: {
          value: number;
          currency: string;
        };
        available: Array<{
          value: number;
          currency: string;
        }>;
        inboundPending: Array<{
          value: number;
          currency: string;
        }>;
        outboundPending: Array<{
          value: number;
          currency: string;
        }>;
      }> | null;
    } | null;
  } | null;
};

export type MoneyManagementAccountsSummaryQueryVariables = {
  v1Context: V1ContextInput;
};
