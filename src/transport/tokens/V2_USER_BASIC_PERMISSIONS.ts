/** Permissions that every signed-in user has in any compartment, whatever the backend returns. */
export const V2_USER_BASIC_PERMISSIONS = [
  'Mutation_v2PostUserState',
  'Mutation_v2RevokeClientOAuthSession',
  'Query_v2GetCompartmentByV1AccountGraphQL',
  'Query_v2GetUserState',
  'Query_v2GetUserAccessibleWorkspacesWithinOrganization',
  'Query_v2RetrieveOAuthSessionsByUserAndCompartment',
  'Query_v2GetUserAccessibleAccounts',
] as const
