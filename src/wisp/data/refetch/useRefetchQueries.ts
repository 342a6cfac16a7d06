import type { DocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback, useContext } from 'react'
import { DataRevampContext } from '../revamped/DataRevampContext'
import { refetchQueries } from './refetchQueries'

/** Returns a function that refetches the mounted queries of the given documents. It resolves even if some fail. */
export function useRefetchQueries(): (documents: readonly DocumentNode[]) => Promise<void> {
  const client = useApolloClient()
  const resultStore = useContext(DataRevampContext)?.client.resultStore
  // Must be stable: registries pass it on, and screens use it as an effect dependency.
  return useCallback((documents) => refetchQueries({ client, resultStore }, documents), [client, resultStore])
}
