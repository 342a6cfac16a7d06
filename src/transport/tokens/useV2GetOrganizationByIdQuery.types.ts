// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type V2GetOrganizationByIdQuery = {
  v2GetOrganizationById: {
    id: string;
    name: string | null;
    livemode: boolean | null;
  } | null;
};

export type V2GetOrganizationByIdQueryVariables = {
  orgId: string;
  v2Context: ZorvakContextInput;
};
