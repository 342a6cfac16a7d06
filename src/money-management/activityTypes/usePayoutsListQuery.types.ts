// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1PayoutsInput, V1ContextInput } from '@contracts/v1.types';

export type PayoutsListQuery = {
  v1Payouts: {
    data: Array<{
      id: string;
      amount: number;
      arrivalDate: number;
      created: number;
      currency: string;
      method: string | null;
      status: string;
      payoutMethod: string | null;
      sentOutOfBand: boolean | null;
      type: string | null;
      bankAccount: {
        id: string;
        bankName: string | null;
        last4: string | null;
        routingNumber: string | null;
        accountHolderName: string | null;
        bankingPartner: string | null;
        country: string | null;
        created: number | null;
        currency: string | null;
        status: string | null;
        fingerprint: string | null;
        accountType: string | null;
      } | null;
      card: {
        id: string;
        brand: string | null;
        last4: string | null;
        dynamicLast4: string | null;
        expMonth: number | null;
        expYear: number | null;
        funding: string | null;
        cvcCheck: string | null;
        issuer: string | null;
        fingerprint: string | null;
        availablePayoutMethods: Array<string> | null;
        country: string | null;
        created: number | null;
        currency: string | null;
        blocklisted: boolean | null;
        status: string | null;
      } | null;
      payoutMethodDetails: {
        type: string | null;
        bankAccount: {
          bankName: string | null;
          last4: string | null;
          country: string | null;
          routingNumber: string | null;
        } | null;
        card: {
          last4: string | null;
          brand: string | null;
          expMonth: number | null;
          expYear: number | null;
        } | null;
      } | null;
      blockchainAddress: {
        id: string;
        address: string | null;
        network: string | null;
        fingerprint: string | null;
        availablePayoutMethods: Array<string> | null;
        currency: string | null;
        created: number | null;
      } | null;
      destination: {
        __typename: 'OpenapiCryptocurrencyBlockchainAddressResourceDeletedExternalAccountBlockchainAddress' | 'OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress' | 'OpenapiDeletedExternalAccountBankAccount' | 'OpenapiDeletedExternalAccountCard' | 'OpenapiExternalAccountBankAccount' | 'OpenapiExternalAccountCard' | 'OpenapiExternalAccountFinancialAccountBalance';
        id: string;
      } | null;
      object: string | null;
    }>;
    hasMore: boolean;
  } | null;
};

export type PayoutsListQueryVariables = {
  input?: OpenapiGetV1PayoutsInput | null;
  v1Context: V1ContextInput;
};
