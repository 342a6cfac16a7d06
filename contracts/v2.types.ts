// Written by scripts/graphql-types.mjs. Do not edit.

export type ZorvakContextInput = {
  apiKey?: string | null;
  id?: string | null;
  liveMode?: string | null;
};

type Answer<T> = T | Promise<T>;
type Link<T> = T | (() => Answer<T>);

export type Query<Context> = {
};

export type Mutation<Context> = {
};
