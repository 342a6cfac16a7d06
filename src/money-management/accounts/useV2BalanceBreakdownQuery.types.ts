// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type V2BalanceBreakdownQuery = {
  v2ListFinancialAccounts: {
    data: Array<{
      id: string;
      type: string;
      storage: {
        fundsHoldingStructure: string | null;
        fundsUsageType: string | null;
      } | null;
      payments: {
        balanceByFundsType: {
          paymentProcessing: {
            available: Array<{
              value: {
                currency: string;
                value: number;
              };
            }> | null;
            inboundPending: Array<{
              value: {
                currency: string;
                value: number;
              };
            }> | null;
            outboundPending: Array<{
              value: {
                currency: string;
                value: number;
              };
            }> | null;
          } | null;
          storedValue: {
            available: Array<{
              value: {
                currency: string;
                value: number;
              };
            }> | null;
            inboundPending: Array<{
              value: {
                currency: string;
                value: number;
              };
            }> | null;
            outboundPending: Array<{
              value: {
                currency: string;
                value: number;
              };
            }> | null;
          } | null;
        } | null;
      } | null;
    }>;
  } | null;
};

export type V2BalanceBreakdownQueryVariables = {
  v2Context: ZorvakContextInput;
};

export type FundsBalance = {
  available: Array<{
    value: {
      currency: string;
      value: number;
    };
  }> | null;
  inboundPending: Array<{
    value: {
      currency: string;
      value: number;
    };
  }> | null;
  outboundPending: Array<{
    value: {
      currency: string;
      value: number;
    };
  }> | null;
};
