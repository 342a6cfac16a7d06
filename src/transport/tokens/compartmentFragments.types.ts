// Written by scripts/graphql-types.mjs. Do not edit.

export type WorkspaceFragment = {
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
};

export type OrganizationFragment = {
  id: string;
  name: string | null;
  livemode: boolean | null;
};
