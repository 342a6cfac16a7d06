/*
 * Starts a server-side report run for a request and follows it to its end. The outcome of the
 * creation is stored together with the request that it answers, and its run id then drives a poll
 * whose delay grows with each pending answer. Both steps are merged into one view of success,
 * loading, failure and progress. Requests are compared by value, so an equal but new object does
 * not start a second run.
 */
import type { OpenapiPostV1ReportingReportRunsInputParameters } from '@contracts/v1.generated'
import type { BaseToken } from '@wisp/data'
import { type ApolloError, toApolloError } from '@wisp/data/errors'
import type { V1ContextInput } from '@wisp/data/v1/V1Context'
import { useEffect, useRef, useState } from 'react'
import { useReports } from '@/observability/useReports'
import { isEqualByValue } from '@/utils/isEqualByValue'
import useCreateFinanceReportRunWrapperV2Mutation from './queries/useCreateFinanceReportRunWrapperV2Mutation'
import type { CreateFinanceReportRunWrapperV2Mutation } from './queries/useCreateFinanceReportRunWrapperV2Mutation.generated'
import useV1ReportingReportRunsReportRunQuery from './queries/useV1ReportingReportRunsReportRunQuery'
import type { StoryVariables } from './storyVariables'

export const FinanceReportRunStatus = {
  Pending: 'pending',
  Succeeded: 'succeeded',
  Failed: 'failed',
} as const
/**
 * Typed as plain strings so that `includes` accepts a status that is not in the list.
 */
export const FINANCE_REPORT_RUN_STATUSES: readonly string[] = Object.values(FinanceReportRunStatus)

export const reportingTags = { project: 'reporting_data_interface' }

export type RunParameters = OpenapiPostV1ReportingReportRunsInputParameters

/** One run is created for each distinct value. */
type RunRequest = {
  variables: StoryVariables<RunParameters> & { v1Context?: V1ContextInput }
  /**
   * This and the account are not sent with the mutation. They make the same variables under
   * another account or mode a different request.
   */
  livemode: boolean
  effectiveAccountId: string | null
}

type Options = { skip: boolean; token?: BaseToken | null }

/**
 * Put into state only once the mutation has ended. `run` can be missing without an `error`, if the
 * answer held no data.
 */
type Creation = {
  request: RunRequest
  startedAt: number
  run?: CreateFinanceReportRunWrapperV2Mutation['createReportRun']
  error?: ApolloError
}

/** Creates a report run and polls it until it is no longer pending. Keep `request` stable. */
export function useReportRun(
  request: RunRequest,
  { shouldPoll, ...options }: Options & { shouldPoll: boolean },
) {
  const creation = useCreatedRun(request, options)
  const created = creation?.run
  // Such a run is not polled, so its `progressPercentage` stays null.
  const isDoneAtOnce = created?.status === FinanceReportRunStatus.Succeeded
  const poll = usePolledRun(created?.id, request.variables.v1Context, {
    token: options.token,
    skip: options.skip || !shouldPoll || isDoneAtOnce,
  })
  useValidateReportRunStatus(created?.status)
  useValidateReportRunStatus(poll.run?.status)
  // `loading` is true from the first render, before the effect has sent anything, since no
  // creation matches the request yet.
  return {
    hasSucceeded: isDoneAtOnce || poll.run?.status === FinanceReportRunStatus.Succeeded,
    loading: (!options.skip && !creation) || poll.loading,
    queryId: created?.reporting_query?.id,
    startedAt: creation?.startedAt,
    progressPercentage: poll.run?.progress_percentage ?? null,
    /** Why the run itself failed. */
    failure: created?.error || poll.run?.error || null,
    requestError: creation?.error ?? poll.error,
  }
}

/** Undefined until the creation for this very request has ended: a run of another account is never returned. */
function useCreatedRun(request: RunRequest, { skip, token }: Options): Creation | undefined {
  const [createRun] = useCreateFinanceReportRunWrapperV2Mutation()
  const [creation, setCreation] = useState<Creation>()
  // Holds the newest request from the moment it is sent. State is set only with the answer, too
  // late to stop a second creation if the effect runs again meanwhile.
  const latest = useRef<Creation | undefined>(undefined)
  useEffect(() => {
    // A changed `token` alone ends here too and creates nothing. Going from request A to B and
    // back to A does create a new run, as only the last request is remembered.
    if (skip || isEqualByValue(latest.current?.request, request)) return
    const started = { request, startedAt: Date.now() }
    latest.current = started
    const finish = (outcome: Partial<Creation>) => {
      // Answers can arrive out of order: if A's comes after B was sent, it is dropped.
      if (latest.current === started) setCreation({ ...started, ...outcome })
    }
    createRun({ token, variables: request.variables }).then(
      ({ data }) => finish({ run: data?.createReportRun }),
      (error: unknown) => finish({ error: toApolloError(error) }),
    )
  }, [createRun, request, skip, token])
  // In the render in which the request changes, the state still holds the creation for the old
  // one.
  return isEqualByValue(creation?.request, request) ? creation : undefined
}

/**
 * Gives 500, 750, 1125 ms and so on. A count of 8 gives about 12.8 s; a count of 9 would give 19.2
 * s and is cut to 15 s.
 */
const getPollDelay = (pollCount: number) => Math.min(500 * 1.5 ** pollCount, 15_000)

function usePolledRun(
  runId: string | undefined,
  v1Context: V1ContextInput | undefined,
  { skip, token }: Options,
) {
  // `notifyOnNetworkStatusChange` makes `loading` true during a refetch as well, so the next delay
  // starts only after the answer is in.
  const { data, loading, error, refetch } = useV1ReportingReportRunsReportRunQuery({
    variables: { reportRun: runId ?? '', v1Context },
    fetchPolicy: 'no-cache',
    notifyOnNetworkStatusChange: true,
    component: 'useDataStory',
    token,
    skip: skip || !runId,
  })
  const run = data?.v1ReportingReportRunsReportRun
  const [polls, setPolls] = useState({ runId, count: 0 })
  // A count that belongs to another run is ignored, so a new run begins at the shortest delay
  // again.
  const count = polls.runId === runId ? polls.count : 0
  // A request error ends the polling, and so does a status other than pending, even an unknown
  // one.
  const isWaiting = !loading && !error && run?.status === FinanceReportRunStatus.Pending
  useEffect(() => {
    if (!isWaiting) return undefined
    const timer = setTimeout(() => {
      setPolls({ runId, count: count + 1 })
      // A failure is exposed through the query's `error`.
      refetch().catch(() => {})
    }, getPollDelay(count))
    // Cancels the planned poll on unmount or when the run changes.
    return () => clearTimeout(timer)
  }, [count, isWaiting, refetch, runId])
  // The pauses between polls count as loading; otherwise the flag would flicker with each request.
  return { run, loading: loading || isWaiting, error }
}

/**
 * Polls that repeat a status do not by themselves warn again, because the effect depends on its
 * value. An absent or empty status is ignored.
 */
export function useValidateReportRunStatus(status: string | null | undefined): void {
  const reports = useReports()
  useEffect(() => {
    if (!status || FINANCE_REPORT_RUN_STATUSES.includes(status)) return
    reports.warning(new Error('Unexpected report run status encountered'), {
      tags: reportingTags,
      extras: { status },
    })
  }, [reports, status])
}
