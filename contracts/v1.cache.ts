// Written by scripts/graphql-types.mjs. Do not edit.
import type { InMemoryCacheConfig } from '@apollo/client';

export const v1Cache: InMemoryCacheConfig = {
  possibleTypes: {
  },
  typePolicies: {
    Query: { fields: { ajaxCurrentUserRetrieve: { keyArgs: ['v1Context'] } } },
    Mutation: { fields: {  } },
    OpenapiCurrentUser: { merge: true, fields: {  } },
  },
};
