import { useCallback, useContext, useLayoutEffect, useRef, useState } from 'react'
import type { ChartFilterId } from '@/charts/time/chartTime'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useSessionLoading } from '@/session/records/useSession'
import { isWithin } from '@/utils/isWithin'
import { ScreenQueriesContext } from '@wisp/data/classic/screenQueries'
import { getChangeCount } from '@wisp/data/client/links/changes'
import { currentTime, startOfDay, type ZonedDate } from '@wisp/intl'

const MOST_AGE_MS = 300_000
/** Opening home counts as a return too, and its charts have just been requested then. */
const MOST_AGE_ON_RETURN_MS = 5000

type Kind = { kind: 'current' } | { kind: 'classic'; filter: ChartFilterId }

type Present = {
  /** Account, time zone and mode. */
  scope: string
  filter: ChartFilterId | null
  /** The end of the charts' period. */
  currentDate: ZonedDate
  /** How many changes had been made by then. */
  changeCount: number
  /** The current time, for the greeting. */
  clockDate: ZonedDate
  refreshToken: number
  refreshing: boolean
}

type Task = () => unknown

const isOlderThan = (age: number, { currentDate }: Present) => !isWithin(Number(currentDate), age)

function setToNow(held: Present, timeZone: string): Present {
  const now = currentTime(timeZone)
  return { ...held, currentDate: now, changeCount: getChangeCount(), clockDate: now }
}

function syncWithClock(held: Present, timeZone: string, isReturn: boolean): Present {
  const now = currentTime(timeZone)
  const isAnotherDay = Number(startOfDay(now)) !== Number(startOfDay(held.currentDate))
  // The rest of home is read again on a return. Charts that end earlier would contradict it.
  const isOutdated =
    isReturn && (isOlderThan(MOST_AGE_ON_RETURN_MS, held) || getChangeCount() !== held.changeCount)
  return isAnotherDay || isOutdated ? setToNow(held, timeZone) : { ...held, clockDate: now }
}

/**
 * The home's "now" and its pull to refresh. "Now" is state, because charts that queried up to the time of each render
 * would refetch endlessly. The classic kind also updates it on any render that finds it stale.
 */
export function useHomePullToRefresh(argument: Kind = { kind: 'current' }) {
  // React Compiler would memoize the staleness check and reuse its first result on every render.
  'use no memo'
  const { timezone, token } = useCurrentAccount()
  const { testMode } = useSessionLoading()
  const scope = JSON.stringify([token, timezone, testMode])
  const filter = argument.kind === 'classic' ? argument.filter : null
  const [present, setPresent] = useState((): Present => {
    const now = currentTime(timezone)
    return {
      scope,
      filter,
      currentDate: now,
      changeCount: getChangeCount(),
      clockDate: now,
      refreshToken: 0,
      refreshing: false,
    }
  })

  const isOutdated = argument.kind === 'classic' && isOlderThan(MOST_AGE_MS, present)
  if (present.scope !== scope || present.filter !== filter || isOutdated) {
    setPresent((held) => ({
      ...setToNow(held, timezone),
      scope,
      filter,
      refreshing: held.refreshing && held.scope === scope,
    }))
  }
  // A new record for each scope, so that a refresh of an earlier one is ignored when it ends.
  const live = useRef<{ scope: string; refresh: Promise<void> | null }>(null)
  useLayoutEffect(() => {
    if (live.current?.scope !== scope) live.current = { scope, refresh: null }
  })

  const screenQueries = useContext(ScreenQueriesContext)
  /** A pull during a running refresh returns that refresh's promise. */
  const onRefresh = useCallback(
    (tasks: readonly Task[]): Promise<void> => {
      const own = live.current
      if (own?.scope !== scope) return Promise.resolve()
      if (own.refresh) return own.refresh
      setPresent((held) => ({
        ...setToNow(held, timezone),
        refreshToken: held.refreshToken + 1,
        refreshing: true,
      }))
      // The tasks refetch the charts. The rest, such as the account's status, is renewed without waiting for it.
      screenQueries?.renew()
      own.refresh = Promise.allSettled(tasks.map(async (task) => task())).then(() => {
        own.refresh = null
        if (live.current === own) setPresent((held) => ({ ...held, refreshing: false }))
      })
      return own.refresh
    },
    [scope, timezone, screenQueries],
  )
  // Must be stable: an effect depends on it.
  const syncCurrentDate = useCallback(
    ({ isReturn = false } = {}) => setPresent((held) => syncWithClock(held, timezone, isReturn)),
    [timezone],
  )

  const { currentDate, clockDate, refreshToken, refreshing } = present
  return { currentDate, clockDate, onRefresh, refreshing, refreshToken, syncCurrentDate }
}
