// Written by scripts/graphql-types.mjs. Do not edit.
import type { V1ContextInput } from '@contracts/v1.types';

export type GetCryptoInvestmentInfoQuery = {
  v1CryptoInvestmentInvestmentInfo: {
    data: Array<{
      id: string;
      acceptedTerms: boolean | null;
      apy: number;
      totalValue: {
        value: number;
        currency: string;
      };
      walletExportStatus: string | null;
    }> | null;
  } | null;
};

export type GetCryptoInvestmentInfoQueryVariables = {
  v1Context: V1ContextInput;
};
