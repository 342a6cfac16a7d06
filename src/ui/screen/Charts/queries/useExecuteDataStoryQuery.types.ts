// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetAjaxExecuteDataStoryInput, V1ContextInput } from '@contracts/v1.types';

export type ExecuteDataStoryQuery = {
  dataStory: {
    id: string | null;
    queryId: string | null;
    columns: Array<{
      name: string;
    }>;
    rows: unknown;
  } | null;
};

export type ExecuteDataStoryQueryVariables = {
  input: OpenapiGetAjaxExecuteDataStoryInput;
  v1Context: V1ContextInput;
};
