// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiPostAjaxSessionsSendPhoneCodeInput, V1ContextInput } from '@contracts/v1.types';

export type SendPhoneCodeMutation = {
  ajaxSessionsSendPhoneCode: {
    id: string | null;
    errorType: string | null;
  } | null;
};

export type SendPhoneCodeMutationVariables = {
  input?: OpenapiPostAjaxSessionsSendPhoneCodeInput | null;
  v1Context: V1ContextInput;
};
