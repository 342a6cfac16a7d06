// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetAjaxTillbookMobileOtherAccountsInput, V1ContextInput } from '@contracts/v1.types';

export type TillbookMobileOtherAccountsLazyQuery = {
  ajaxTillbookMobileOtherAccounts: {
    edges: unknown;
    nodes: unknown;
    pageInfo: unknown;
  } | null;
};

export type TillbookMobileOtherAccountsLazyQueryVariables = {
  input?: OpenapiGetAjaxTillbookMobileOtherAccountsInput | null;
  v1Context: V1ContextInput;
};
