// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type GetPermissionsQuery = {
  inlineRetrieveUserPermissions: {
    permissions: Array<string> | null;
  } | null;
};

export type GetPermissionsQueryVariables = {
  v2Context: ZorvakContextInput;
};
