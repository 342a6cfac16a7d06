import type { DocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback, useContext } from 'react'
import { DataRevampContext } from '../revamped/DataRevampContext'
import { refetchQueries } from './refetchQueries'

/** Runs every mounted query of these documents again. Settles when all have, whatever their outcome. */
export function useRefetchQueries(): (documents: readonly DocumentNode[]) => Promise<void> {
  const client = useApolloClient()
  const resultStore = useContext(DataRevampContext)?.client.resultStore
  // Registries hand this function on, and screens list it in their effects.
  return useCallback((documents) => refetchQueries({ client, resultStore }, documents), [client, resultStore])
}
