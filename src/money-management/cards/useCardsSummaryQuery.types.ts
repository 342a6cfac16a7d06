// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1CardoraCardsInput, V1ContextInput } from '@contracts/v1.types';

export type CardsSummaryQuery = {
  v1CardoraCards: {
    data: Array<{
      id: string;
      status: string;
    }>;
    hasMore: boolean;
  } | null;
};

export type CardsSummaryQueryVariables = {
  input?: OpenapiGetV1CardoraCardsInput | null;
  v1Context: V1ContextInput;
};
