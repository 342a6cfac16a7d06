import { type ReactNode, useCallback, useEffect, useRef } from 'react'
import type { MaybeToken, V2VariablesOf } from '@/transport/gateway/classic/v2Types'
import { getIdFromToken, getLiveModeFromToken } from '@/transport/tokens/tokenFields'
import type { SearchRecipientsFragment } from '../documents/accountFragments.generated'
import useSearchRecipientsInternalQuery, {
  type searchRecipientsInternalQuery,
} from '../documents/useSearchRecipientsInternalQuery'

export type RecipientListItem = {
  id: string
  name: string
  email: string
  created: string | null
  recipient_status: string | null
}

export const mapSearchResultToRecipients = (
  found: readonly SearchRecipientsFragment[],
): RecipientListItem[] =>
  found.map(({ id, name, email, created, recipientStatus }) => ({
    id,
    name: name ?? '',
    email: email ?? '',
    created,
    recipient_status: recipientStatus,
  }))

type SearchVariables = Partial<Omit<V2VariablesOf<typeof searchRecipientsInternalQuery>, 'v2Context'>>

/**
 * Searches with these variables laid over the current ones. With a `timeout`, in milliseconds, the search waits, and a
 * later call replaces it.
 */
type Refetch = (options?: SearchVariables & { timeout?: number }) => void

const nothing = { recipients: null, previousPage: null, nextPage: null, onSelectRecipient: null }

type Select = (recipient: RecipientListItem) => void

export type RecipientsListResult = { refetch: Refetch } & (
  | (typeof nothing & { status: 'error'; error: Error; isRefetching: false })
  | (typeof nothing & { status: 'loading'; error: null; isRefetching: false })
  | {
      status: 'success'
      error: null
      recipients: readonly RecipientListItem[]
      /** Pass it as `page` to `refetch`. */
      previousPage: string | null | undefined
      nextPage: string | null | undefined
      onSelectRecipient: Select
      isRefetching: boolean
    }
)

type Props = {
  /** With the rights to search recipients and to count them. */
  token: MaybeToken
  onSelectRecipient: Select
  children: (result: RecipientsListResult) => ReactNode
}

const RECIPIENT_SEARCH_LIMIT = 10

/** The business's recipients, one page at a time. Those of one account or mode never stand in for another's. */
export function RecipientsListHeadless(props: Props) {
  const { token } = props
  return <RecipientsList key={`${getIdFromToken(token)}:${getLiveModeFromToken(token)}`} {...props} />
}

function RecipientsList({ token, onSelectRecipient, children }: Props) {
  const search = useSearchRecipientsInternalQuery({
    token,
    variables: { limit: RECIPIENT_SEARCH_LIMIT, page: null },
    notifyOnNetworkStatusChange: true,
    component: 'RecipientsListHeadless',
  })
  const refetch = useDelayedRefetch(search.refetch)

  const { error, loading } = search
  if (error) return children({ ...nothing, status: 'error', error, isRefetching: false, refetch })
  // While another page loads, the last one stays.
  const list = (search.data ?? search.previousData)?.list
  if (loading && !list) {
    return children({ ...nothing, status: 'loading', error: null, isRefetching: false, refetch })
  }
  return children({
    status: 'success',
    error: null,
    recipients: mapSearchResultToRecipients(list?.recipients ?? []),
    previousPage: list?.previousPage,
    nextPage: list?.nextPage,
    onSelectRecipient,
    isRefetching: loading,
    refetch,
  })
}

function useDelayedRefetch(refetchNow: (variables: SearchVariables) => Promise<unknown>): Refetch {
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(waiting.current), [])
  return useCallback(
    ({ timeout, ...variables } = {}) => {
      clearTimeout(waiting.current)
      // A failure shows in the query's own error.
      const run = () => void refetchNow(variables).catch(() => {})
      if (timeout) waiting.current = setTimeout(run, timeout)
      else run()
    },
    [refetchNow],
  )
}
