// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiPostAjaxSessionsMerchantInput, V1ContextInput } from '@contracts/v1.types';

export type SwitchMerchantMutation = {
  ajaxSessionsMerchant: {
    ok: boolean | null;
    merchant: string | null;
  } | null;
};

export type SwitchMerchantMutationVariables = {
  input?: OpenapiPostAjaxSessionsMerchantInput | null;
  v1Context: V1ContextInput;
};
