import { useMemo } from 'react'
import { useNow } from '@/platform/useNow'
import { useIntl } from '@wisp/intl'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { BASE_EVENT_TYPES } from './baseEventTypes'
import { mapEventToActivityItem } from './mapEventToActivityItem'
import useRecentActivityQuery from './useRecentActivityQuery'

/** The business's events, newest first and paginated. */
export function useRecentActivityData(limit: number) {
  const intl = useIntl()
  const { data: events, ...list } = useQueryPaginated(useRecentActivityQuery, 'v1Events', {
    notifyOnNetworkStatusChange: true,
    // Refetches on mount, so that a returning user sees new events.
    fetchPolicy: 'cache-and-network',
    variables: { input: { types: [...BASE_EVENT_TYPES], limit } },
  })
  // Only the end of a trial, such as "in 3 days", needs the time.
  const hasTrial = events?.some(({ type }) => type === 'customer.subscription.trial_will_end') ?? false
  const now = useNow((time) => (hasTrial ? time : 0))
  const data = useMemo(() => {
    const formatMoney = (amount: number, currency: string) => intl.formatCurrency(amount, { currency })
    const rows = events
      // An event without a type has neither a title nor a destination.
      ?.filter(({ type }) => type !== '')
      .map((event) =>
        mapEventToActivityItem(event, formatMoney, intl.formatMessage, intl.locale, now, events),
      )
    return rows ?? null
  }, [events, intl, now])
  return { ...list, data }
}
