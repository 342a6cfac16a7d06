/*
 * Loads one earned credit and hands it to a render function as a loading, error or success result,
 * each with the same way to retry. The query's record is reshaped into a smaller object, so
 * children do not depend on the query's own type. A status other than 'succeeded' is still a
 * success result, but it gets no badge and is reported as a warning.
 */
import { type ReactNode, useEffect, useRef } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { isFirstLoad } from '../core/isFirstLoad'
import { useReports } from '../core/scopedObservability'
import useGetEarnedCreditQuery from './useGetEarnedCreditQuery'
import type { GetEarnedCreditQuery } from './useGetEarnedCreditQuery.generated'

export type EarnedCredit = ReturnType<typeof toEarnedCredit>

export type EarnedCreditDetailsResult = { onRetry: () => void } & (
  | { status: 'loading'; earnedCredit: null; error: null }
  | { status: 'error'; earnedCredit: null; error: Error }
  | { status: 'success'; earnedCredit: EarnedCredit; error: null }
)

export type EarnedCreditDetailsHeadlessProps = {
  token: CapabilityToken
  earnedCreditId: string
  children: (result: EarnedCreditDetailsResult) => ReactNode
}

const component = 'EarnedCreditDetailsHeadless'
const notFound = new Error('Earned credit not found')

/** Loads one earned credit. Once it is loaded, a failed refresh does not take it away. */
export function EarnedCreditDetailsHeadless({
  token,
  earnedCreditId,
  children,
}: EarnedCreditDetailsHeadlessProps) {
  const query = useGetEarnedCreditQuery({
    token,
    variables: { earnedCreditId },
    component,
    notifyOnNetworkStatusChange: true,
  })
  const record = query.data?.v2RetrieveEarnedCredit
  // Stands above the returns because React needs the same hooks to run in each render.
  useWarnOfUnexpectedStatus(record?.status)
  // A failure is exposed through the query's `error`.
  const onRetry = () => void query.refetch().catch(() => {})

  // The record is looked at before loading and errors, so a refetch in progress keeps showing it
  // as well.
  if (record)
    return children({ status: 'success', earnedCredit: toEarnedCredit(record), error: null, onRetry })
  if (isFirstLoad(query)) return children({ status: 'loading', earnedCredit: null, error: null, onRetry })
  // A query that ended without an error may still have no record; it then gets the fixed not-found
  // error, so `error` is never null here.
  return children({ status: 'error', earnedCredit: null, error: query.error ?? notFound, onRetry })
}

function toEarnedCredit(record: NonNullable<GetEarnedCreditQuery['v2RetrieveEarnedCredit']>) {
  const { id, amount, created, description, status, financialAccount: account, period } = record
  return {
    id,
    amount: { value: amount.value, currency: amount.currency },
    created,
    description,
    status,
    statusDisplay: status === 'succeeded' ? ({ badgeType: 'positive', status: 'succeeded' } as const) : null,
    financialAccount: account && { id: account.id, type: account.type, displayName: account.displayName },
    period: period && { startDate: period.startDate, endDate: period.endDate },
    succeededAt: record.statusTransitions?.succeededAt ?? null,
  }
}

function useWarnOfUnexpectedStatus(status: string | null | undefined): void {
  const reports = useReports()
  // Holds the last status warned about, and 'succeeded' does not clear it. The sequence reversed,
  // succeeded, reversed warns once; a following 'held' warns again.
  const warned = useRef<string | undefined>(undefined)
  useEffect(() => {
    if (!status || status === 'succeeded' || warned.current === status) return
    warned.current = status
    reports.warning(`${component}: unexpected earned credit status`, { extras: { status } })
  }, [reports, status])
}
