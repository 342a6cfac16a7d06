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

/** Where the suspending hooks find their client. */
export function DataRevampLayer({ config, fetchFromOldProvider, children }: DataRevampLayerProps) {
  const apolloClient = useApolloClient()
  // A new one forgets what suspended screens wait for.
  const revamp = useMemo(
    () => ({ config, client: new RevampedDataClient(apolloClient, config, fetchFromOldProvider) }),
    [apolloClient, config, fetchFromOldProvider],
  )
  useLayoutEffect(
    () => getDataResets(apolloClient.cache).onReset(() => revamp.client.reset()),
    [apolloClient, revamp],
  )
  return <DataRevampContext value={revamp}>{children}</DataRevampContext>
}
