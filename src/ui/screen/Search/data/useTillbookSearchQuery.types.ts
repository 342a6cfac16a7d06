// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1TillbookSearchInput, V1ContextInput } from '@contracts/v1.types';

export type TillbookSearchQuery = {
  v1TillbookSearch: {
    count: number;
    facets: unknown;
    data: Array<{
      __typename: 'OpenapiPaymentIntent';
      id: string;
      object: string | null;
      paymentAmount: number;
      currency: string;
      displayStatus: string | null;
      latestCharge: {
        id: string;
        outcome: {
          type: string | null;
        } | null;
      } | null;
      customer: {
        __typename: 'OpenapiCustomer';
        id: string;
        email: string | null;
        name: string | null;
      } | {
        __typename: 'OpenapiDeletedCustomer';
        id: string;
      } | null;
      description: string | null;
      created: number;
    } | {
      __typename: 'OpenapiCharge';
      id: string;
      object: string | null;
      paymentAmount: number;
      currency: string;
      displayStatus: string | null;
      outcome: {
        type: string | null;
      } | null;
      customer: {
        __typename: 'OpenapiCustomer';
        id: string;
        email: string | null;
        name: string | null;
      } | {
        __typename: 'OpenapiDeletedCustomer';
        id: string;
      } | null;
      description: string | null;
      created: number;
    } | {
      __typename: 'OpenapiPaymentRecord';
      id: string;
      object: string | null;
      created: number;
      description: string | null;
      amount: {
        currency: string;
        value: number;
      } | null;
      amountAuthorized: {
        currency: string;
        value: number;
      } | null;
      amountRequested: {
        currency: string;
        value: number;
      } | null;
      amountRefunded: {
        currency: string;
        value: number;
      } | null;
      amountCanceled: {
        currency: string;
        value: number;
      } | null;
      amountDisputed: {
        currency: string;
        value: number;
      } | null;
      amountFailed: {
        currency: string;
        value: number;
      } | null;
      amountGuaranteed: {
        currency: string;
        value: number;
      } | null;
      customerDetails: {
        customer: string | null;
        email: string | null;
        name: string | null;
        phone: string | null;
      } | null;
    } | {
      __typename: 'OpenapiPlatformConnectionZorvakType' | 'OpenapiOtherSearchHit';
      id: string;
      object: string | null;
    }>;
  } | null;
};

export type TillbookSearchQueryVariables = {
  input?: OpenapiGetV1TillbookSearchInput | null;
  v1Context: V1ContextInput;
};

export type SearchPayerFragment = {
  __typename: 'OpenapiCustomer';
  id: string;
  email: string | null;
  name: string | null;
} | {
  __typename: 'OpenapiDeletedCustomer';
  id: string;
};
