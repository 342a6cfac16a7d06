// Written by scripts/graphql-types.mjs. Do not edit.
import type { V2FlowSearchAmountFiltersInput, V2FlowSearchCreatedTimestampFiltersInput, V2FlowSearchFlowSearchFlowType, V2FlowSearchOpenEnumFlowSearchFlowStatus, ZorvakContextInput } from '@contracts/v2.types';

export type SearchFlowsLazyQuery = {
  v2SearchFlows: {
    data: Array<{
      id: string;
    }>;
  } | null;
};

export type SearchFlowsLazyQueryVariables = {
  statuses?: Array<V2FlowSearchOpenEnumFlowSearchFlowStatus> | null;
  types?: Array<V2FlowSearchFlowSearchFlowType> | null;
  created?: V2FlowSearchCreatedTimestampFiltersInput | null;
  amount?: V2FlowSearchAmountFiltersInput | null;
  v2Context: ZorvakContextInput;
  limit?: number | null;
};
