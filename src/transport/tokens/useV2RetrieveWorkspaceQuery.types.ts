// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type V2RetrieveWorkspaceQuery = {
  v2RetrieveWorkspace: {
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

export type V2RetrieveWorkspaceQueryVariables = {
  v2Context: ZorvakContextInput;
};
