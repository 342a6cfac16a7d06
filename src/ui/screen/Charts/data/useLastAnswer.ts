import { useState } from 'react'
import type { ChartFilterId } from '@/charts/time/chartTime'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useSessionLoading } from '@/session/records/useSession'

type Asked = {
  type: string
  unit: string
  /** What the range stands for. Without it, or for a range that the user has chosen, nothing is kept. */
  period?: ChartFilterId | undefined
  /** For the range of a comparison: how many seconds before the period it begins. Tells one comparison from another. */
  lag?: number | undefined
  /** Unix seconds. */
  startTime: number
  endTime: number
}

/**
 * The answer, or until there is one the last answer for the same period. "The last 7 days" is another request at each
 * refresh, and its figures must stay while that one loads, and if it fails.
 */
export function useLastAnswer<Data>(
  data: Data | undefined,
  { type, unit, period, lag, startTime, endTime }: Asked,
): Data | undefined {
  const { token } = useCurrentAccount()
  const { testMode } = useSessionLoading()
  const scope = [token, testMode, type, unit, period, lag].join()
  const [last, setLast] = useState({ data, scope, endTime })
  const isNew = last.data !== data || last.scope !== scope || last.endTime !== endTime
  if (data !== undefined && isNew) setLast({ data, scope, endTime })
  if (data !== undefined || !period || period === 'custom') return data
  // On the first of December, November's figures are not those of the month to date.
  return last.scope === scope && last.endTime > startTime ? last.data : undefined
}
