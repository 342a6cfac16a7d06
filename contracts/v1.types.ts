// Written by scripts/graphql-types.mjs. Do not edit.

export type V1ContextInput = {
  accountId?: string | null;
  id?: string | null;
  apiKey?: string | null;
  betaHeaders?: unknown | null;
  liveMode?: string | null;
};

type Answer<T> = T | Promise<T>;
type Link<T> = T | (() => Answer<T>);

export type Query<Context> = {
  ajaxCurrentUserRetrieve: (args: { v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiCurrentUser | null>;
};

export type Mutation<Context> = {
};

export type OpenapiCurrentUser = {
  __typename: 'OpenapiCurrentUser';
  id: string;
  email: string | null;
  permissions: Array<string>;
};
