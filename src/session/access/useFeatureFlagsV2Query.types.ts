// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type FeatureFlagsV2Query = {
  v2EvaluateFeatureFlagsV2: {
    id: string;
    livemode: boolean;
    evaluations: Array<{
      key: string;
      value: boolean;
    }>;
  } | null;
};

export type FeatureFlagsV2QueryVariables = {
  v2Context: ZorvakContextInput;
};
