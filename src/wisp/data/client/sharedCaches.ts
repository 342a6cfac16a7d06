import type { ApolloCache } from '@apollo/client'

const caches = new Map<unknown, ApolloCache>()

/** Caches that outlive the clients made for them, by the id that those clients share. */
export const getApolloSharedCaches = () => caches
