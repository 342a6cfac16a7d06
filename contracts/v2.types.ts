// Written by scripts/graphql-types.mjs. Do not edit.

export type V2MerchantToCompartmentMappingMode = 'livemode' | 'testmode';

export type ZorvakContextInput = {
  apiKey?: string | null;
  id?: string | null;
  liveMode?: string | null;
};

type Answer<T> = T | Promise<T>;
type Link<T> = T | (() => Answer<T>);

export type FeatureFlagEvaluation = {
  __typename: 'FeatureFlagEvaluation';
  key: string;
  value: boolean;
};

export type FeatureFlagEvaluations = {
  __typename: 'FeatureFlagEvaluations';
  id: string;
  livemode: boolean;
  evaluations: Link<Array<FeatureFlagEvaluation>>;
};

export type Mutation<Context> = {
  _empty: (args: object, context: Context) => Answer<boolean | null>;
};

export type Query<Context> = {
  inlineRetrieveUserPermissions: (args: { compartmentId?: string | null; context: ZorvakContextInput; }, context: Context) => Answer<V2UserPermissions | null>;
  v2RetrieveWorkspace: (args: { context: ZorvakContextInput; }, context: Context) => Answer<V2CompartmentsWorkspace | null>;
  v2GetOrganizationById: (args: { id: string; context: ZorvakContextInput; }, context: Context) => Answer<V2CompartmentsOrganization | null>;
  v2GetCompartmentByV1AccountGraphQL: (args: { v1_account_id: string; merchant_to_compartment_mapping_mode: V2MerchantToCompartmentMappingMode; context: ZorvakContextInput; }, context: Context) => Answer<V2CompartmentOfAccount | null>;
  v2GetUserAccessibleSandboxes: (args: { live_compartment_parent_id: string; include_legacy_testmode?: boolean | null; include_is_tillbook_accessible?: boolean | null; context: ZorvakContextInput; }, context: Context) => Answer<V2AccessibleSandboxes | null>;
  v2GetNearestLivemodeParentCompartmentAttributes: (args: { id: string; include_v1_backing_merchant_le_country?: boolean | null; context: ZorvakContextInput; }, context: Context) => Answer<V2LivemodeParentCompartment | null>;
  v2EvaluateFeatureFlagsV2: (args: { context: ZorvakContextInput; requested_flag_sets: Array<string>; app_name: string; }, context: Context) => Answer<FeatureFlagEvaluations | null>;
};

export type V2AccessibleSandboxes = {
  __typename: 'V2AccessibleSandboxes';
  organizations: Link<Array<V2SandboxOrganization> | null>;
  workspaces: Link<Array<V2SandboxWorkspace> | null>;
  v1_backing_merchant_legacy_testmode: string | null;
};

export type V2CompartmentOfAccount = {
  __typename: 'V2CompartmentOfAccount';
  compartment_id: string | null;
};

export type V2CompartmentsLabel = {
  __typename: 'V2CompartmentsLabel';
  usage_type: string | null;
};

export type V2CompartmentsOrganization = {
  __typename: 'V2CompartmentsOrganization';
  id: string;
  name: string | null;
  livemode: boolean | null;
};

export type V2CompartmentsWorkspace = {
  __typename: 'V2CompartmentsWorkspace';
  id: string;
  compartment_labels: Link<Array<V2CompartmentsLabel> | null>;
  name: string | null;
  parent_organization_id: string | null;
  is_legacy_testmode_compartment: boolean | null;
  parent_compartment_id: string | null;
  root_compartment_id: string | null;
  livemode: boolean | null;
};

export type V2LivemodeParentCompartment = {
  __typename: 'V2LivemodeParentCompartment';
  workspace_id: string | null;
  organization_id: string | null;
  name: string | null;
  v1_backing_merchant_live_parent: string | null;
};

export type V2SandboxOrganization = {
  __typename: 'V2SandboxOrganization';
  cache_context_key: string | null;
  id: string;
  name: string | null;
  workspaces: Link<Array<V2SandboxWorkspace> | null>;
};

export type V2SandboxWorkspace = {
  __typename: 'V2SandboxWorkspace';
  cache_context_key: string | null;
  id: string;
  icon: string | null;
  name: string | null;
  merchant_id: string | null;
  is_tillbook_accessible: boolean | null;
  is_legacy_testmode_compartment: boolean | null;
};

export type V2UserPermissions = {
  __typename: 'V2UserPermissions';
  permissions: Array<string> | null;
};
