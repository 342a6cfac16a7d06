// Written by scripts/graphql-types.mjs. Do not edit.
import type { V2FlowSearchFlowSearchFlowType, ZorvakContextInput } from '@contracts/v2.types';

export type ActivityTypesFlowsComposableFragment = {
  v2SearchFlows: {
    data: Array<{
      id: string;
      type: V2FlowSearchFlowSearchFlowType;
    }>;
  } | null;
};

export type ActivityTypesFlowsComposableFragmentVariables = {
  v2Context: ZorvakContextInput;
  limit?: number | null;
};
