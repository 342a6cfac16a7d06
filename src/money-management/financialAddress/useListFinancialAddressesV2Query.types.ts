// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type ListFinancialAddressesV2Query = {
  v2ListFinancialAddressesV2: {
    data: Array<{
      id: string;
      status: string;
      type: string;
      bank_account: {
        type: string;
        currency: string | null;
        aba: {
          account_number: string | null;
          routing_number: string | null;
          bic: string | null;
          last4: string | null;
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
        iban: {
          iban: string | null;
          bic: string | null;
          last4: string | null;
          bank_name: string | null;
          account_holder_name: string | null;
          country: string | null;
        } | null;
        sort_code: {
          account_number: string | null;
          sort_code: string | null;
          iban: string | null;
          bic: string | null;
          last4: string | null;
          account_holder_name: string | null;
        } | null;
        clabe: {
          clabe: string | null;
          account_holder_name: string | null;
        } | null;
        cpa: {
          account_number: string | null;
          bank_name: string | null;
          bic: string | null;
          institution_number: string | null;
          last4: string | null;
          transit_number: string | null;
          account_holder_name: string | null;
        } | null;
        bsb: {
          bsb: string | null;
          account_number: string | null;
          bic: string | null;
          last4: string | null;
          bank_name: string | null;
          account_holder_name: string | null;
        } | null;
      } | null;
      crypto_wallet: {
        address: string | null;
        network: string | null;
        memo: string | null;
      } | null;
      settlement_currency: string | null;
    }>;
  } | null;
};

export type ListFinancialAddressesV2QueryVariables = {
  financialAccountId: string;
  v2Context: ZorvakContextInput;
};
