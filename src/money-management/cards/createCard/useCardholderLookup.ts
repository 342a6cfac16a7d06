import { useCallback, useMemo } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { useSearchWithDebounce } from '../../core/useSearchWithDebounce'
import type { CardholderSummary } from './cardFormRecords'
import { mapCardholders, mapSearchResultsToCardholders } from './cardholderSummaries'
import useCardholdersListQuery from './useCardholdersListQuery'
import useCardholdersSearchLazyQuery from './useCardholdersSearchLazyQuery'

const component = 'CreateCardHeadless'
const count = 10

/** After a failed reload, the data from before: it must not empty a form that is being filled in. */
export const latestData = <Data>({ data, previousData }: Record<'data' | 'previousData', Data | undefined>) =>
  data ?? previousData

/** The newest cardholders, and the search for any other. */
export function useCardholderLookup(token: MaybeToken) {
  const list = useCardholdersListQuery({
    token,
    variables: { input: { limit: count } },
    component,
    notifyOnNetworkStatusChange: true,
  })
  const listed = latestData(list)
  const cardholders = useMemo(() => mapCardholders(listed), [listed])

  // Both reject when they fail: to whoever creates cardholders, "none" means that one has to be created.
  const { refetch } = list
  const refetchCardholders = useCallback(async (): Promise<CardholderSummary[]> => {
    const { data, error } = await refetch()
    if (error || !data?.v1CardoraCardholders?.data)
      throw error ?? new Error('The cardholders could not be read.')
    return mapCardholders(data)
  }, [refetch])

  const [runSearch] = useCardholdersSearchLazyQuery({ token, component })
  const search = useCallback(
    async (query: string): Promise<CardholderSummary[]> => {
      const input = { query: `is:cardora.cardholder ${query}`, count }
      const { data, error } = await runSearch({ variables: { input } })
      if (error || !data?.search?.items) throw error ?? new Error('The cardholders could not be searched.')
      return mapSearchResultsToCardholders(data)
    },
    [runSearch],
  )
  const searchField = useSearchWithDebounce({ executeSearch: search, debounceMs: 300, minChars: 3 })

  return {
    cardholders,
    hasLoaded: listed !== undefined,
    error: list.error,
    refetchCardholders,
    cardholderSearch: { ...searchField, search },
  }
}
