// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type GetAccessibleEnvironmentsQuery = {
  v2GetUserAccessibleSandboxes: {
    organizations: Array<{
      cache_context_key: string | null;
      id: string;
      name: string | null;
      workspaces: Array<{
        cache_context_key: string | null;
        id: string;
        icon: string | null;
        name: string | null;
        merchant_id: string | null;
        is_tillbook_accessible: boolean | null;
        is_legacy_testmode_compartment: boolean | null;
      }> | null;
    }> | null;
    workspaces: Array<{
      cache_context_key: string | null;
      id: string;
      icon: string | null;
      name: string | null;
      merchant_id: string | null;
      is_tillbook_accessible: boolean | null;
      is_legacy_testmode_compartment: boolean | null;
    }> | null;
    v1_backing_merchant_legacy_testmode: string | null;
  } | null;
};

export type GetAccessibleEnvironmentsQueryVariables = {
  liveCompartmentParentId: string;
  v2Context: ZorvakContextInput;
};
