import { ApolloError } from '@wisp/data'
import { useState } from 'react'
import type { ChartFilterId } from '@/charts/time/chartTime'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useSessionLoading } from '@/session/records/useSession'
import { getHttpStatus } from '@/transport/errors/graphQLErrorKinds'
import { useReportOldFigures } from './oldFigures'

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
 * refresh, and its figures must stay while that one loads, and if it fails. Then they count as old.
 */
export function useLastAnswer<Data>(
  { data, error }: { data: Data | undefined; error: unknown },
  { type, unit, period, lag, startTime, endTime }: Asked,
): Data | undefined {
  const { token } = useCurrentAccount()
  const { testMode } = useSessionLoading()
  const scope = [token, testMode, type, unit, period, lag].join()
  const [last, setLast] = useState({ data, scope, endTime })
  const isNew = last.data !== data || last.scope !== scope || last.endTime !== endTime
  if (data !== undefined && isNew) setLast({ data, scope, endTime })
  // On the first of December, November's figures are not those of the month to date.
  const isKept = period && period !== 'custom' && last.scope === scope && last.endTime > startTime
  const kept = isKept ? last.data : undefined

  /** Of the latest request that has ended, so that the next one does not hide the failure while it loads. */
  const [failure, setFailure] = useState<unknown>()
  if (error ? error !== failure : data !== undefined && failure) setFailure(error)
  useReportOldFigures({
    answer: data,
    isOld: data === undefined && kept !== undefined && Boolean(failure),
    isOffline:
      failure instanceof ApolloError &&
      failure.networkError !== null &&
      // The connection can also break after the status has arrived.
      (getHttpStatus(failure.networkError) ?? 0) < 400,
  })
  return data ?? kept
}
