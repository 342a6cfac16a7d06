// Written by scripts/graphql-types.mjs. Do not edit.

export const v2AnonymousTypes = [
  "FeatureFlagEvaluation",
  "V2AccessibleSandboxes",
  "V2CompartmentOfAccount",
  "V2CompartmentsLabel",
  "V2LivemodeParentCompartment",
  "V2UserPermissions",
];

export const v2TopLevelFields = {
  queries: ["inlineRetrieveUserPermissions","v2RetrieveWorkspace","v2GetOrganizationById","v2GetCompartmentByV1AccountGraphQL","v2GetUserAccessibleSandboxes","v2GetNearestLivemodeParentCompartmentAttributes","v2EvaluateFeatureFlagsV2"],
  mutations: ["_empty"],
};

export const v2PossibleTypes = {
};
