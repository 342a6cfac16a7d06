// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiPostAjaxUserDevicesApnsTokenInput, V1ContextInput } from '@contracts/v1.types';

export type RegisterDeviceTokenMutation = {
  ajaxUserDevicesApnsToken: {
    device: string | null;
  } | null;
};

export type RegisterDeviceTokenMutationVariables = {
  input?: OpenapiPostAjaxUserDevicesApnsTokenInput | null;
  v1Context: V1ContextInput;
};
