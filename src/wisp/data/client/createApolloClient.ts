/*
 * Builds the Apollo client: picks a cache, assembles the chain of links around it and passes both
 * to `DataClient`. The cache comes first, because the reset registry is looked up by it and
 * several links need one or the other. `clearStore` looks up the registry by the same cache, which
 * ties a reset to the links made here.
 */
import { type ApolloCache, type ApolloClient, ApolloLink } from '@apollo/client'
import { getEnvironment } from '@/observability/getEnvironment'
import { createCache } from './createCache'
import { DataClient } from './DataClient'
import type { GraphQlConfig } from './DataConfig'
import { getDataResets } from './dataResets'
import { createChangeLink } from './links/changes'
import { createCatchUpLink } from './links/createCatchUpLink'
import { createDeduplicationLink } from './links/createDeduplicationLink'
import { createDirectivesToContextLink } from './links/createDirectivesToContextLink'
import { createInteroperabilityLink } from './links/createInteroperabilityLink'
import { createComponentKillswitchLink, createKillswitchLink } from './links/createKillswitchLinks'
import { createObservabilityLink } from './links/createObservabilityLink'
import { createOverriddenV1ToV2Link } from './links/createOverriddenV1ToV2Link'
import { createPrefetchLink } from './links/createPrefetchLink'
import { createResetLink } from './links/createResetLink'
import { createRuntimePermissionsCheckLink } from './links/createRuntimePermissionsCheckLink'
import { createTimeoutLink } from './links/createTimeoutLink'
import { getApolloSharedCaches } from './sharedCaches'

export const defaultOptions = {
  watchQuery: {
    fetchPolicy: 'cache-first' as const,
    // Otherwise a refetch drops the fields that other queries selected on objects without an id, and they refetch too.
    refetchWritePolicy: 'merge' as const,
  },
}

export function createApolloClient(config: GraphQlConfig): ApolloClient {
  const cache = chooseCache(config)
  const resets = getDataResets(cache)
  // A request passes these links from top to bottom, and its result returns from bottom to top, so
  // moving one changes what it sees. Nothing follows the last link, so it has to deliver the
  // result itself.
  const link = ApolloLink.from([
    createCatchUpLink(cache),
    createChangeLink(),
    createResetLink(resets),
    createDirectivesToContextLink(),
    createObservabilityLink(),
    createInteroperabilityLink(),
    createTimeoutLink(),
    createRuntimePermissionsCheckLink(),
    createPrefetchLink(config.prefetch ?? {}, resets),
    createDeduplicationLink(resets),
    createKillswitchLink(),
    createComponentKillswitchLink(),
    createOverriddenV1ToV2Link(config),
  ])
  // The library's own deduplication is off because the chain has a link for it. Results count as
  // immutable, so code that receives them must not modify them in place.
  return new DataClient({
    link,
    cache,
    defaultOptions,
    assumeImmutableResults: true,
    queryDeduplication: false,
    devtools: { enabled: getEnvironment() === 'development' },
  })
}

/**
 * Passing both a cache and an id is an error; a given cache is used as it is, and without either
 * the client gets one of its own.
 */
function chooseCache({ sharedCache, sharedCacheId, schemas }: GraphQlConfig): ApolloCache {
  if (sharedCache && sharedCacheId) throw new Error('Cannot specify both sharedCache and sharedCacheId')
  if (sharedCache) return sharedCache
  if (!sharedCacheId) return createCache(schemas)
  const caches = getApolloSharedCaches()
  // The first client with an id determines the type policies; for later ones `schemas` is not
  // read.
  const cache = caches.get(sharedCacheId) ?? createCache(schemas)
  caches.set(sharedCacheId, cache)
  return cache
}
