// Written by scripts/graphql-types.mjs. Do not edit.
import type { V2FinancialAddressesOpenEnumFinancialAddressIncludes, ZorvakContextInput } from '@contracts/v2.types';

export type ListFinancialAddressesQuery = {
  v2ListFinancialAddresses: {
    data: Array<{
      id: string;
      status: string;
      credentials: {
        type: string;
        us_bank_account: {
          account_number: string | null;
          routing_number: string | null;
          bank_name: string | null;
          account_holder_name: string | null;
          account_holder_address: {
            line1: string | null;
            line2: string | null;
            town: string | null;
            city: string | null;
            state: string | null;
            postal_code: string | null;
            country: string | null;
          } | null;
        } | null;
        gb_bank_account: {
          account_number: string | null;
          sort_code: string | null;
          account_holder_name: string | null;
        } | null;
        crypto_wallet: {
          address: string | null;
          network: string | null;
          memo: string | null;
        } | null;
        sepa_bank_account: {
          iban: string | null;
          bic: string | null;
          account_holder_name: string | null;
          bank_name: string | null;
          country: string | null;
        } | null;
        mx_bank_account: {
          account_holder_name: string | null;
          clabe: string | null;
        } | null;
        au_bank_account?: {
          bsb: string | null;
          account_number: string | null;
          bank_name: string | null;
          account_holder_name: string | null;
        } | null;
        ca_bank_account?: {
          account_holder_name: string | null;
          account_number: string | null;
          bank_name: string | null;
          institution_number: string | null;
          last4: string | null;
          transit_number: string | null;
        } | null;
      } | null;
      currency: string;
      settlement_currency: string | null;
    }>;
  } | null;
};

export type ListFinancialAddressesQueryVariables = {
  financialAccountId: string;
  includeFields?: Array<V2FinancialAddressesOpenEnumFinancialAddressIncludes> | null;
  v2Context: ZorvakContextInput;
  includeAUBankAccountFields?: boolean;
  includeCABankAccountFields?: boolean;
};
