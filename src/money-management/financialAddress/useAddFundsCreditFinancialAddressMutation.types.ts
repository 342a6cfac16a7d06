// Written by scripts/graphql-types.mjs. Do not edit.
import type { V2AmountInput, V2FinancialAddressesOpenEnumMoneyMovementType, ZorvakContextInput } from '@contracts/v2.types';

export type AddFundsCreditFinancialAddressMutation = {
  v2CreditFinancialAddress: {
    __typename: 'V2FinancialAddressesCredit';
  } | null;
};

export type AddFundsCreditFinancialAddressMutationVariables = {
  financialAddressID: string;
  amount: V2AmountInput;
  network: V2FinancialAddressesOpenEnumMoneyMovementType;
  v2Context: ZorvakContextInput;
};
