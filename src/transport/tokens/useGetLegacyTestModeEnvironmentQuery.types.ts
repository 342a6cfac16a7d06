// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type GetLegacyTestModeEnvironmentQuery = {
  v2GetCompartmentByV1AccountGraphQL: {
    compartmentId: string | null;
  } | null;
};

export type GetLegacyTestModeEnvironmentQueryVariables = {
  v1AccountId: string;
  v2Context: ZorvakContextInput;
};
