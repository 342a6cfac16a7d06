// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetAjaxPaymentIntentsWithLegacyChargesInput, V1ContextInput } from '@contracts/v1.types';

export type PaymentIntentsWithLegacyChargesQuery = {
  ajaxPaymentIntentsWithLegacyCharges: {
    data: Array<{
      amount: number;
      created: number;
      createdTs: number | null;
      currency: string;
      customerDeleted: boolean | null;
      customerEmail: string | null;
      customerId: string | null;
      customerName: string | null;
      description: string | null;
      displayStatus: string | null;
      guestCustomerEmail: string | null;
      guestCustomerId: string | null;
      guestCustomerName: string | null;
      id: string;
      sourceName: string | null;
    }>;
    hasMore: boolean;
  } | null;
};

export type PaymentIntentsWithLegacyChargesQueryVariables = {
  input?: OpenapiGetAjaxPaymentIntentsWithLegacyChargesInput | null;
  v1Context: V1ContextInput;
};
