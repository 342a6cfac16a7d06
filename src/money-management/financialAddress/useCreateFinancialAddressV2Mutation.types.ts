// Written by scripts/graphql-types.mjs. Do not edit.
import type { V2FinancialAddressesBankAccountRequestPropertiesInput, V2FinancialAddressesCryptoWalletRequestPropertiesInput, V2FinancialAddressesCurrency, V2FinancialAddressesOpenEnumFinancialAddressType, ZorvakContextInput } from '@contracts/v2.types';

export type CreateFinancialAddressV2Mutation = {
  v2CreateFinancialAddressV2: {
    id: string;
    status: string;
  } | null;
};

export type CreateFinancialAddressV2MutationVariables = {
  financialAccountId: string;
  v2Context: ZorvakContextInput;
  type: V2FinancialAddressesOpenEnumFinancialAddressType;
  settlementCurrency?: V2FinancialAddressesCurrency | null;
  bankAccount?: V2FinancialAddressesBankAccountRequestPropertiesInput | null;
  cryptoWallet?: V2FinancialAddressesCryptoWalletRequestPropertiesInput | null;
};
