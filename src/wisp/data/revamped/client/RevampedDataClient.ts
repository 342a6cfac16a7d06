/*
 * Sets up the stores behind the Suspense hooks and wires them in dependency order: the result
 * store is built on the memory cache, which wraps Apollo's cache, and the observable store on the
 * result store and the link executor. Results, observables and raw fetches share one stale time. A
 * reset goes to the result store and the raw fetch cache.
 */
import type { ApolloClient } from '@apollo/client'
import { networkFetch } from '@/platform/network'
import type { DataRevampConfig } from '../../client/DataConfig'
import type { FetchFunction } from '../../FetchFunction'
import { ApolloLinkExecutor } from './ApolloLinkExecutor'
import { MemoryCache } from './MemoryCache'
import { ObservableStore } from './ObservableStore'
import { RawFetchCache } from './RawFetchCache'
import { RENDERING_MS } from './renderingTime'
import { ResultStore } from './ResultStore'

const defaultStaleTime = 30_000

/** The state that the Suspense hooks keep between renders, on top of the shared client and its cache. */
export class RevampedDataClient {
  readonly apolloLinkExecutor: ApolloLinkExecutor
  readonly memoryCache: MemoryCache
  readonly resultStore: ResultStore
  readonly observableStore: ObservableStore
  readonly rawFetchCache: RawFetchCache
  readonly fetchFunction: FetchFunction

  constructor(client: ApolloClient, config: DataRevampConfig | undefined, fetch: FetchFunction | undefined) {
    // A configured 0 becomes 1,000 ms and a missing value 30,000, so a result stays fresh long
    // enough for the suspended screen to re-render with it.
    const staleTime = Math.max(config?.graphql.staleTime ?? defaultStaleTime, RENDERING_MS)
    this.apolloLinkExecutor = new ApolloLinkExecutor(client, config?.graphql.schemas, fetch)
    this.memoryCache = new MemoryCache(client.cache)
    this.resultStore = new ResultStore(this.memoryCache, staleTime)
    this.observableStore = new ObservableStore(this.resultStore, this.apolloLinkExecutor, staleTime)
    this.rawFetchCache = new RawFetchCache(staleTime)
    this.fetchFunction = fetch ?? networkFetch
  }

  reset(): void {
    this.resultStore.reset()
    this.rawFetchCache.reset()
  }
}
