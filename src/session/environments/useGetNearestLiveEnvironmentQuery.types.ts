// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type GetNearestLiveEnvironmentQuery = {
  v2GetNearestLivemodeParentCompartmentAttributes: {
    workspace_id: string | null;
    organization_id: string | null;
    name: string | null;
    v1_backing_merchant_live_parent: string | null;
  } | null;
};

export type GetNearestLiveEnvironmentQueryVariables = {
  id: string;
  v2Context: ZorvakContextInput;
};
