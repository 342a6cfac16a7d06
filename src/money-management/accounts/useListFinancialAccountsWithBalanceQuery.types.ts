// Written by scripts/graphql-types.mjs. Do not edit.
import type { V2FinancialAccountsPublicOpenEnumFinancialAccountFilterType, ZorvakContextInput } from '@contracts/v2.types';

export type ListFinancialAccountsWithBalanceQuery = {
  v2ListFinancialAccounts: {
    data: Array<{
      id: string;
      type: string;
      status: string;
      country: string | null;
      displayName: string | null;
      featureDetails: {
        storageFinancialAddresses: {
          aba: {
            id: string;
            status: string | null;
          } | null;
        } | null;
      } | null;
      storage: {
        holdsCurrencies: Array<string> | null;
        fundsHoldingStructure: string | null;
        fundsUsageType: string | null;
      } | null;
      payments: {
        defaultCurrency: string | null;
        settlementCurrencies: Array<string> | null;
      } | null;
      credit: {
        fundedBy: {
          type: string | null;
        } | null;
      } | null;
      multiprocessorSettlement: {
        settlementCurrencies: Array<string> | null;
      } | null;
      balance: {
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
    }>;
  } | null;
};

export type ListFinancialAccountsWithBalanceQueryVariables = {
  v2Context: ZorvakContextInput;
  types?: Array<V2FinancialAccountsPublicOpenEnumFinancialAccountFilterType> | null;
};
