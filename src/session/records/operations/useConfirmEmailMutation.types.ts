// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiPostAjaxConfirmEmailInput, V1ContextInput } from '@contracts/v1.types';

export type ConfirmEmailMutation = {
  ajaxConfirmEmail: {
    dummyFieldDoNotUse: string | null;
  } | null;
};

export type ConfirmEmailMutationVariables = {
  input?: OpenapiPostAjaxConfirmEmailInput | null;
  v1Context: V1ContextInput;
};
