// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiPostAjaxSessionsWebauthnChallengeIosTokenInput, V1ContextInput } from '@contracts/v1.types';

export type WebAuthnTokenMutation = {
  ajaxSessionsWebauthnChallengeIosToken: {
    id: string | null;
    bearerToken: string | null;
  } | null;
};

export type WebAuthnTokenMutationVariables = {
  input?: OpenapiPostAjaxSessionsWebauthnChallengeIosTokenInput | null;
  v1Context: V1ContextInput;
};
