// Written by scripts/graphql-types.mjs. Do not edit.
import type { InMemoryCacheConfig } from '@apollo/client';

export const v2Cache: InMemoryCacheConfig = {
  possibleTypes: {
  },
  typePolicies: {
    Query: { fields: {  } },
    Mutation: { fields: {  } },
  },
};
