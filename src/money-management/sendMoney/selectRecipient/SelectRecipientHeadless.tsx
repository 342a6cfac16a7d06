/*
 * Runs the step in which a recipient is chosen and leaves all drawing to the `children` function.
 * One query loads the latest recipients, a debounced search puts its matches in their place, and a
 * choice fetches the recipient's KYC status before both go to `onRecipientSelected`. The overall
 * status follows the first query alone; the search reports its own loading and errors inside
 * `search`.
 */
import { type ReactNode, useCallback, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { isFirstLoad } from '../../core/isFirstLoad'
import { useAnalytics } from '../../core/scopedObservability'
import { useSearchWithDebounce } from '../../core/useSearchWithDebounce'
import { useRecipientToken } from '../../recipients/access/recipientToken'
import {
  type RecipientKycStatus,
  useGetRecipientKycStatus,
} from '../../recipients/access/useGetRecipientKycStatus'
import type { RecipientSummary } from '../../recipients/RecipientSummary'
import { sendMoneyFlowAnalyticsEvents } from './sendMoneyFlowEvents'
import useSearchRecipientsInternalLazyQuery from './useSearchRecipientsInternalLazyQuery'
import useSearchRecipientsInternalQuery from './useSearchRecipientsInternalQuery'

const { events } = sendMoneyFlowAnalyticsEvents.select_recipient
const defaultLimit = 3
const minSearchLength = 3
const searchDebounceMs = 300

type Options = {
  /** Called once it is known whether the chosen recipient can be paid. */
  onRecipientSelected: (recipient: RecipientSummary, status: RecipientKycStatus) => unknown
  token: CapabilityToken
  recipientTokenConfig: Parameters<typeof useRecipientToken>[0]
  initialResultsLimit?: number
  initialRecipientsFetchPolicy?: Parameters<typeof useSearchRecipientsInternalQuery>[0]['fetchPolicy']
  searchResultsLimit?: number
  /** The recipient whose identity details are being asked for. */
  pendingKycRecipientId?: string | null
}

export type RecipientSearch = {
  query: string
  onSearch: (query: string) => void
  searchAgain: () => void
  isLoading: boolean
  /** Whether the list holds matches rather than the latest recipients. */
  isShowingResults: boolean
  error: unknown
  isQueryTooShort: boolean
}

/**
 * Shared by the error and loading results so that every result has the same fields, and `children`
 * can destructure them before checking `status`.
 */
const nothingToSelect = {
  hasNoInitialRecipients: false,
  recipients: null,
  onSelectRecipient: null,
  pendingRecipientId: null,
  search: null,
}

export type SelectRecipientResult =
  | (typeof nothingToSelect & ({ status: 'error'; error: unknown } | { status: 'loading'; error: null }))
  | {
      status: 'success'
      hasNoInitialRecipients: boolean
      recipients: readonly RecipientSummary[]
      error: null
      onSelectRecipient: (recipient: RecipientSummary) => Promise<void>
      /** While it is set, no other recipient may be selected. */
      pendingRecipientId: string | null
      search: RecipientSearch
    }

type Props = Options & { children: (result: SelectRecipientResult) => ReactNode }

/** Lists the latest recipients, searches all of them, and finds out whether the chosen one can be paid. */
export const SelectRecipientHeadless = ({ children, ...options }: Props) => children(useSelection(options))

function useSelection({
  token,
  initialResultsLimit = defaultLimit,
  initialRecipientsFetchPolicy = 'network-only',
  searchResultsLimit = defaultLimit,
  ...choice
}: Options): SelectRecipientResult {
  const initial = useSearchRecipientsInternalQuery({
    token,
    variables: { limit: initialResultsLimit },
    fetchPolicy: initialRecipientsFetchPolicy,
    component: 'SelectRecipientStepHeadless',
  })
  const search = useRecipientSearch(token, searchResultsLimit)
  const selection = useChoice(choice)

  // These returns must stay below the hooks above, since React needs the same hooks to run in the
  // same order on every render.
  if (initial.error) return { ...nothingToSelect, status: 'error', error: initial.error }
  if (isFirstLoad(initial)) return { ...nothingToSelect, status: 'loading', error: null }
  const recentRecipients = initial.data?.v2SearchRecipientsInternal?.recipients
  // An empty list of matches is still shown as it is, because only null or undefined falls back to
  // the latest recipients. `hasNoInitialRecipients` looks at the first query, so a search without
  // matches does not set it, and neither does an answer without data.
  return {
    status: 'success',
    hasNoInitialRecipients: recentRecipients?.length === 0,
    recipients: search.results ?? toSummaries(recentRecipients),
    error: null,
    ...selection,
    search,
  }
}

function useRecipientSearch(token: CapabilityToken, limit: number) {
  const analytics = useAnalytics()
  const [findRecipients] = useSearchRecipientsInternalLazyQuery()
  const search = useSearchWithDebounce({
    executeSearch: async (typed) => {
      analytics.action(events.search_performed)
      // A phone's keyboard adds a space after each word that it completes.
      const query = typed.trim()
      // The same text goes into all three filters, and the 'or' mode lets a recipient match by
      // name, email or id. If every filter had to match, hardly anyone would be found.
      const { data, error } = await findRecipients({
        token,
        variables: { nameFilter: query, emailFilter: query, idFilter: query, textFilterMode: 'or', limit },
      })
      // Without data it would look as if nobody had been found, and the user would add the recipient again.
      if (error) throw error
      return toSummaries(data?.v2SearchRecipientsInternal?.recipients)
    },
    debounceMs: searchDebounceMs,
    minChars: minSearchLength,
  })
  // An empty query is not called too short, so no hint is due before typing starts: '' gives
  // false, 'an' gives true and 'ann' gives false.
  return { ...search, isQueryTooShort: search.query !== '' && search.query.length < minSearchLength }
}

function useChoice({
  onRecipientSelected,
  recipientTokenConfig,
  pendingKycRecipientId = null,
}: Pick<Options, 'onRecipientSelected' | 'recipientTokenConfig' | 'pendingKycRecipientId'>) {
  const analytics = useAnalytics()
  const getRecipientToken = useRecipientToken(recipientTokenConfig)
  const getRecipientKycStatus = useGetRecipientKycStatus()
  const [checkedId, setCheckedId] = useState<string | null>(null)
  const onSelectRecipient = useCallback(
    async (recipient: RecipientSummary) => {
      analytics.action(events.recipient_selected)
      // Marks the recipient before the first await, so the list can block other choices while the
      // status is being fetched.
      setCheckedId(recipient.id)
      try {
        const status = await getRecipientKycStatus(recipient.id, getRecipientToken(recipient.id))
        // Awaited so that the mark lasts until the caller's handler has finished, and so that its
        // failure also reaches the `finally` below.
        await onRecipientSelected(recipient, status)
      } finally {
        // Runs on failure too, or the list would stay blocked. The error is not caught here and
        // still rejects the promise that `onSelectRecipient` returned.
        setCheckedId(null)
      }
    },
    [analytics, getRecipientKycStatus, getRecipientToken, onRecipientSelected],
  )
  // The recipient being checked goes first. Once that mark is cleared, one whose identity details
  // are awaited keeps the list blocked.
  return { onSelectRecipient, pendingRecipientId: checkedId ?? pendingKycRecipientId }
}

/**
 * Copies just the four summary fields, leaving out others that the queries fetch, such as
 * `created`. A missing list becomes an empty one.
 */
const toSummaries = (found: readonly RecipientSummary[] | null | undefined): RecipientSummary[] =>
  (found ?? []).map(({ id, name, email, country }) => ({ id, name, email, country }))
