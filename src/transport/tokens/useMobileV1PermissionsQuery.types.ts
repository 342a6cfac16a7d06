// Written by scripts/graphql-types.mjs. Do not edit.
import type { V1ContextInput } from '@contracts/v1.types';

export type MobileV1PermissionsQuery = {
  ajaxCurrentUserRetrieve: {
    __typename: 'OpenapiDeletedUser';
  } | {
    __typename: 'OpenapiUser';
    id: string;
    object: string | null;
    permissionSet: Array<string> | null;
  } | null;
};

export type MobileV1PermissionsQueryVariables = {
  v1Context: V1ContextInput;
};
