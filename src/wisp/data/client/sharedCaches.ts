import type { ApolloCache } from '@apollo/client'

const caches = new Map<unknown, ApolloCache>()

/** Caches by `sharedCacheId`. They outlive the clients that use them. */
export const getApolloSharedCaches = () => caches
