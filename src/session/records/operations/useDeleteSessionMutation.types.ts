// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiDeleteAjaxSessionsInput, V1ContextInput } from '@contracts/v1.types';

export type DeleteSessionMutation = {
  deleteAjaxSessions: {
    redirectLocation: string | null;
  } | null;
};

export type DeleteSessionMutationVariables = {
  input?: OpenapiDeleteAjaxSessionsInput | null;
  v1Context: V1ContextInput;
};
