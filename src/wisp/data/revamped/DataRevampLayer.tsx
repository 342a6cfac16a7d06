/*
 * Builds a `RevampedDataClient` on the surrounding Apollo client and hands it, with the config, to
 * the components below through context. The config and fetch function are compared by identity, so
 * a parent that passes an inline object replaces the client on each of its renders.
 */
import { useApolloClient } from '@apollo/client/react'
import { type ReactNode, useLayoutEffect, useMemo } from 'react'
import type { DataRevampConfig } from '../client/DataConfig'
import { getDataResets } from '../client/dataResets'
import type { FetchFunction } from '../FetchFunction'
import { RevampedDataClient } from './client/RevampedDataClient'
import { DataRevampContext } from './DataRevampContext'

export type DataRevampLayerProps = {
  config?: DataRevampConfig
  fetchFromOldProvider?: FetchFunction
  children?: ReactNode
}

/** Provides the client for the Suspense hooks. */
export function DataRevampLayer({ config, fetchFromOldProvider, children }: DataRevampLayerProps) {
  const apolloClient = useApolloClient()
  // Identity matters: a new client loses the requests that suspended screens are waiting for.
  const revamp = useMemo(
    () => ({ config, client: new RevampedDataClient(apolloClient, config, fetchFromOldProvider) }),
    [apolloClient, config, fetchFromOldProvider],
  )
  // Depends on `revamp` as well, so that after the client is replaced, a cache reset reaches the
  // new one.
  useLayoutEffect(
    () => getDataResets(apolloClient.cache).onReset(() => revamp.client.reset()),
    [apolloClient, revamp],
  )
  return <DataRevampContext value={revamp}>{children}</DataRevampContext>
}
