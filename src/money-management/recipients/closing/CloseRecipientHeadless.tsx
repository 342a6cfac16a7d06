/*
 * Reads a recipient's account, then offers the children a name to show and a function that closes
 * it. Reading and closing are separate flows that end in one result: the submission is looked at
 * first, so a running or failed close hides the loaded account. A finished close is reported
 * through a callback, not through a status of its own, and each attempt and its outcome are
 * counted.
 */
import { getGraphQLErrorCode, isExpectedGraphQLError } from '@wisp/data'
import { toApolloError } from '@wisp/data/errors'
import type { ReactNode } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { isMissingResult, nameMissingResult } from '../../core/missingResult'
import { useAnalytics, useMetrics } from '../../core/scopedObservability'
import { useSubmission } from '../../submission/useSubmission'
import { recipientsAnalyticsEvents, recipientsMetricsEvents } from '../recipientsEvents'
import useRetrieveAccountQuery from './useRetrieveAccountQuery'
import type { RetrieveAccountQuery } from './useRetrieveAccountQuery.generated'
import useV2CloseAccountMutation from './useV2CloseAccountMutation'
import type { V2CloseAccountMutationVariables } from './useV2CloseAccountMutation.generated'

/**
 * The server's error code doubles as the reason given to the children.
 */
const PENDING_TRANSACTIONS = 'pending_transactions_cannot_be_deleted'

/**
 * `success` means that the account was read and closing can be offered, not that it was closed.
 */
export type CloseRecipientResult =
  | { status: 'loading' }
  | { status: 'error'; errorReason: 'api_error' | typeof PENDING_TRANSACTIONS; error: unknown }
  | { status: 'success'; recipient: { id: string; name: string }; closeRecipient: () => void }

type Props = {
  /** The business's own, with the rights to read and to close the recipient's account. */
  token: MaybeToken
  recipientId: string
  onRecipientClosed: (id: string) => void
  /** The server answered without saying what it closed. */
  onUnexpectedError?: (error: Error) => void
  children: (result: CloseRecipientResult) => ReactNode
}

const analyticsEvents = recipientsAnalyticsEvents.close_recipient.events
const metricsEvents = recipientsMetricsEvents.close_recipient.events
const component = 'CloseRecipientHeadless'

/**
 * Closes a recipient's account, which cannot be undone. Each recipient has their own submission: one that is over would
 * not close the next.
 */
export function CloseRecipientHeadless(props: Props) {
  return <CloseRecipient key={props.recipientId} {...props} />
}

function CloseRecipient({ token, recipientId, onRecipientClosed, onUnexpectedError, children }: Props) {
  const analytics = useAnalytics()
  const metrics = useMetrics()
  const query = useRetrieveAccountQuery({ token, variables: { id: recipientId }, component })
  const [closeAccount] = useV2CloseAccountMutation({ component })

  const { state, submit } = useSubmission({
    // An answer without an account must end as a failure, or the recipient would be reported as
    // closed.
    send: async (variables: Omit<V2CloseAccountMutationVariables, 'v2Context'>) =>
      nameMissingResult(
        await closeAccount({ token, variables }),
        '[CloseRecipientHeadless] No account ID returned from mutation',
      ),
    onAttempt: () => {
      analytics.action(analyticsEvents.submitted)
      metrics.increment(metricsEvents.attempted)
    },
    onOutcome: (outcome) => {
      if (outcome.status === 'succeeded') {
        analytics.action(analyticsEvents.succeeded)
        metrics.increment(metricsEvents.succeeded)
        onRecipientClosed(recipientId)
        return
      }
      const error = toApolloError(outcome.error)
      if (isMissingResult(error)) onUnexpectedError?.(error)
      analytics.action(analyticsEvents.failed)
      // Pending transactions count as expected, so the metric keeps them apart from other
      // failures.
      metrics.increment(metricsEvents.failed, {
        expected_error: isExpectedGraphQLError(error, [PENDING_TRANSACTIONS]),
      })
    },
  })

  if (state.status === 'submitting' || query.loading) return children({ status: 'loading' })
  // The error result carries no `closeRecipient`, so the children cannot offer another try from
  // it. A submission that succeeded skips this branch, and the query's result shows again.
  if (state.status === 'refused' || state.status === 'unknown') {
    const { error } = state
    const isPending = getGraphQLErrorCode(toApolloError(error)) === PENDING_TRANSACTIONS
    return children({ status: 'error', errorReason: isPending ? PENDING_TRANSACTIONS : 'api_error', error })
  }
  const account = query.data?.v2SecondaryRoutingOfRetrieveAccount
  // The query can finish with neither an error nor an account, so that case gets an error of its
  // own.
  if (query.error || !account) {
    const error = query.error ?? new Error('No account data available')
    return children({ status: 'error', errorReason: 'api_error', error })
  }
  // The name falls through with `||`, which also passes over empty strings: with the display name
  // '' and the registered name Ada Ltd, it is Ada Ltd. The id comes last, so there is a name even
  // when the account has none.
  const { displayName, identity, email, appliedConfigurations } = account
  return children({
    status: 'success',
    recipient: {
      id: account.id,
      name: displayName || getRecipientNameFromIdentity(identity) || email || recipientId,
    },
    // The request names every configuration that the account has.
    closeRecipient: () => void submit({ id: recipientId, applied_configurations: appliedConfigurations }),
  })
}

type Account = NonNullable<RetrieveAccountQuery['v2SecondaryRoutingOfRetrieveAccount']>

export function getRecipientNameFromIdentity(identity: Account['identity'] | undefined): string | null {
  if (identity?.entityType === 'company') return identity.businessDetails?.registeredName ?? null
  if (identity?.entityType !== 'individual') return null
  const { givenName, surname } = identity.individual ?? {}
  // With only a given name the result is Ada, without a stray space; with neither part, the joined
  // '' becomes null and the caller goes on to the email.
  return [givenName, surname].filter(Boolean).join(' ') || null
}
