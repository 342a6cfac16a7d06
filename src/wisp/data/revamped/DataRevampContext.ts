import { createContext, useContext } from 'react'
import type { DataRevampConfig } from '../client/DataConfig'
import { DataConfigError } from '../client/dataErrors'
import type { RevampedDataClient } from './client/RevampedDataClient'

type DataRevamp = { client: RevampedDataClient; config: DataRevampConfig | undefined }

export const DataRevampContext = createContext<DataRevamp | undefined>(undefined)

/** The client and config of the Suspense hooks. Throws outside a `DataProvider` with a GraphQL client. */
export function useDataRevamp(): DataRevamp {
  const revamp = useContext(DataRevampContext)
  if (!revamp) throw new DataConfigError('Suspending hooks need a DataProvider with a GraphQL client.')
  return revamp
}
