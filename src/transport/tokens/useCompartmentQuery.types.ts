// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type WorkspaceQuery = {
  workspace: {
    id: string;
    compartmentLabels: Array<{
      usageType: string | null;
    }> | null;
    name: string | null;
    parentOrganizationId: string | null;
    isLegacyTestmodeCompartment: boolean | null;
    parentCompartmentId: string | null;
    rootCompartmentId: string | null;
    livemode: boolean | null;
  } | null;
};

export type WorkspaceQueryVariables = {
  v2Context: ZorvakContextInput;
};

export type OrgQuery = {
  org: {
    id: string;
    name: string | null;
    livemode: boolean | null;
  } | null;
};

export type OrgQueryVariables = {
  orgId: string;
  v2Context: ZorvakContextInput;
};
