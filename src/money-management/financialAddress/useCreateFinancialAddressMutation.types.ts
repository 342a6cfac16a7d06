// Written by scripts/graphql-types.mjs. Do not edit.
import type { V2FinancialAddressesCryptoWalletInput, V2FinancialAddressesCurrency, V2FinancialAddressesOpenEnumCredentialType, ZorvakContextInput } from '@contracts/v2.types';

export type CreateFinancialAddressMutation = {
  v2CreateFinancialAddress: {
    id: string;
    status: string;
  } | null;
};

export type CreateFinancialAddressMutationVariables = {
  financialAccountId: string;
  v2Context: ZorvakContextInput;
  type: V2FinancialAddressesOpenEnumCredentialType;
  settlementCurrency?: V2FinancialAddressesCurrency | null;
  cryptoWallet?: V2FinancialAddressesCryptoWalletInput | null;
};
