import { extractAuthChallengeMetadata, isAuthChallengeRequired } from '@/security/stepUp/authChallengeError'
import { onSessionChange } from '@/session/provider/sessionResets'
import { classifyFailure } from '@/transport/errors/isOutcomeUnknown'
import type { MutationOutcome } from '@wisp/data/classic/operationTypes'
import { IdempotencyKey } from '@wisp/data/v1/IdempotencyKey'
import { randomUUID } from 'expo-crypto'
import { extractApprovalErrorCode, isApprovalPendingErrorCode } from '../approvals/approvalErrors'
import { findMoneyRefusal } from './findMoneyRefusal'
import type { Payment } from './paymentNotes'
import type { PaymentNotes } from './usePaymentNotes'

/** How an attempt ended. `variables` are those that were sent. */
export type SubmissionOutcome<Data, Variables> = { variables: Variables } & (
  | { status: 'succeeded'; data: Data }
  /** Nothing happened; the input may be changed. */
  | { status: 'refused'; error: unknown }
  /** An approval rule holds the request back, and a modal says so. Nothing happened, and there is no error to show. */
  | { status: 'held'; error: unknown }
  /** Abandoned because of a new sign-in or a cancelled step-up. Nothing happened, and there is no error to show. */
  | { status: 'abandoned'; error: unknown }
  /** The request may have taken effect. Nothing else can be sent until a retry settles it. */
  | { status: 'unknown'; error: unknown }
)

export type SubmissionState<Data, Variables> =
  { status: 'idle' } | { status: 'submitting' } | SubmissionOutcome<Data, Variables>

/**
 * The variables, or a function that runs the steps before the request (a rate check, an upload) and returns them, or
 * nothing to stop. Further taps are ignored while it runs.
 */
export type SubmissionInput<Variables> =
  Variables | (() => Variables | undefined | Promise<Variables | undefined>)

export type SubmissionHandlers<Data, Variables> = {
  /** Runs the mutation with exactly these variables, which include `idempotencyKey` and any `challengeSecret`. */
  send: (variables: Variables) => Promise<MutationOutcome<Data>>
  /** The status of the refund, payment or transfer in the answer. A failed one counts as a refusal. */
  getMoneyStatus?: (data: Data) => string | null | undefined
  /** Runs a step-up and resolves with its secret, or nothing when cancelled. Without it a challenge is a refusal. */
  onChallenge?: (metadata: unknown) => Promise<string | null | undefined>
  /** Once for each accepted tap or retry, just before its first request. */
  onAttempt?: (variables: Variables) => void
  /** What is paid. The user is asked before an equal payment follows one with an unclear end. */
  payment?: Payment | undefined
  notes?: PaymentNotes
}

/**
 * One request that must take effect at most once. Screens use it through `useSubmission`; create one yourself only to
 * keep it above a screen that may be remounted.
 */
export class Submission<Data, Variables extends Record<string, unknown>> {
  private state: SubmissionState<Data, Variables> = { status: 'idle' }
  private readonly key = new IdempotencyKey()
  /** Sent again with a retry: if the lost request never arrived, it saves a second step-up. */
  private secret: string | undefined
  /** Identifies the running attempt. An attempt that was replaced or cleared sends and reports nothing more. */
  private attempt: object | undefined
  private unreported: SubmissionOutcome<Data, Variables> | undefined
  private handlers: { readonly current: SubmissionHandlers<Data, Variables> } | undefined
  private readonly listeners = new Set<() => void>()
  private stopWatchingSession: (() => void) | undefined

  /** `runId` identifies the run of the flow, within which nobody is asked about an earlier payment. */
  constructor(private readonly runId: string = randomUUID()) {}

  readonly getState = () => this.state

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  /** Requests start only while a screen is connected, so that no money leaves after the user has closed the flow. */
  connect(handlers: { readonly current: SubmissionHandlers<Data, Variables> }): () => void {
    this.handlers = handlers
    return () => {
      if (this.handlers === handlers) this.handlers = undefined
    }
  }

  /** Returns the latest outcome only once, so a remounted screen gets a missed outcome but never a handled one. */
  takeOutcome(): SubmissionOutcome<Data, Variables> | undefined {
    const outcome = this.unreported
    this.unreported = undefined
    if (outcome?.status === 'succeeded') this.handlers?.current.notes?.removeOnceSeen(this.runId)
    return outcome
  }

  /**
   * Does nothing while submitting or after a success. While the outcome is unknown it ignores `input` and repeats the
   * earlier request. Resolves with nothing when there is nothing to act on; rejects only with what `input` throws.
   */
  readonly submit = async (
    input: SubmissionInput<Variables>,
  ): Promise<SubmissionOutcome<Data, Variables> | undefined> => {
    const before = this.state
    if (before.status === 'submitting' || before.status === 'succeeded') return undefined
    const attempt = (this.attempt = {})
    // Idempotency keys are scoped to an account and mode: in another, the same request would be a second payment.
    this.stopWatchingSession ??= onSessionChange(() => this.clear())
    this.setState({ status: 'submitting' })

    const isUnknown = before.status === 'unknown'
    let outcome: SubmissionOutcome<Data, Variables> | undefined
    const { payment, notes } = this.handlers?.current ?? {}
    const isNewPayment = payment && notes && !isUnknown
    try {
      if (isNewPayment && !(await notes.confirm(payment, this.runId))) return undefined
      const given = isUnknown ? before.variables : input
      const variables = typeof given === 'function' ? await given() : given
      if (variables && isNewPayment) await notes.add({ ...payment, runId: this.runId, time: Date.now() })
      if (variables) outcome = await this.run(attempt, variables, isUnknown)
      // Not left to the screen, which may have gone when the answer arrives.
      if (payment && !mayHaveMoved(outcome?.status ?? before.status)) void notes?.remove(this.runId)
    } finally {
      if (this.attempt === attempt) {
        if (outcome) this.unreported = outcome
        this.setState(outcome ?? (isUnknown ? before : { status: 'idle' }))
      }
    }
    return this.attempt === attempt && this.handlers ? outcome : undefined
  }

  /** Repeats the last request with the same key, unless it succeeded. */
  readonly retry = async () => ('variables' in this.state ? this.submit(this.state.variables) : undefined)

  /**
   * Begins a new submission with a new key; returns false and does nothing while submitting. After an unknown outcome
   * the caller must first find out what happened, or the money can move twice.
   */
  readonly startOver = (): boolean => {
    if (this.state.status === 'submitting') return false
    this.clear()
    return true
  }

  private async run(
    attempt: object,
    variables: Variables,
    wasUnknown: boolean,
  ): Promise<SubmissionOutcome<Data, Variables> | undefined> {
    const getHandlers = () => (this.attempt === attempt ? this.handlers?.current : undefined)
    const handlers = getHandlers()
    if (!handlers) return undefined
    if (!wasUnknown) this.secret = undefined
    handlers.onAttempt?.(variables)

    const outcome = await this.send(handlers, variables, wasUnknown)
    const onChallenge = getHandlers()?.onChallenge
    if (!onChallenge || outcome.status === 'succeeded' || !asksForStepUp(outcome.error)) return outcome

    let secret
    try {
      secret = await onChallenge(extractAuthChallengeMetadata(outcome.error))
    } catch (error) {
      return { ...outcome, error }
    }
    const stillThere = getHandlers()
    if (!secret || !stillThere) return wasUnknown ? outcome : { ...outcome, status: 'abandoned' }
    this.secret = secret
    return this.send(stillThere, variables, wasUnknown)
  }

  private async send(
    { send, getMoneyStatus }: SubmissionHandlers<Data, Variables>,
    variables: Variables,
    wasUnknown: boolean,
  ): Promise<SubmissionOutcome<Data, Variables>> {
    const request = { ...variables, ...(this.secret && { challengeSecret: this.secret }) }
    let error: unknown
    try {
      const idempotencyKey = this.key.take(request)
      const result = await send({ ...request, idempotencyKey })
      if (!result.error) {
        const refusal = findMoneyRefusal(getMoneyStatus?.(result.data))
        if (!refusal) return { status: 'succeeded', data: result.data, variables }
        // With the same key, the server would only repeat this answer.
        this.key.succeeded(idempotencyKey)
        return { status: 'refused', error: refusal, variables }
      }
      error = result.error
    } catch (thrown) {
      error = thrown
    }
    return { status: getFailureStatus(error, wasUnknown), error, variables }
  }

  private clear(): void {
    this.stopWatchingSession?.()
    this.stopWatchingSession = undefined
    this.attempt = undefined
    this.unreported = undefined
    this.secret = undefined
    this.key.reset()
    this.setState({ status: 'idle' })
  }

  private setState(state: SubmissionState<Data, Variables>): void {
    this.state = state
    for (const listener of this.listeners) listener()
  }
}

const mayHaveMoved = (status: SubmissionState<unknown, unknown>['status']) =>
  status === 'succeeded' || status === 'unknown'

/** The transport has already handled a challenge that came with HTTP 401. */
const asksForStepUp = (error: unknown) =>
  isAuthChallengeRequired(error) && classifyFailure(error) !== 'unauthenticated'

const awaitsApproval = (code: string) =>
  isApprovalPendingErrorCode(code) || code === 'approvals_conflicting_approval_request_exists'

/**
 * The server looks up the key before it runs the endpoint, so the endpoint's refusal of a retry proves that the earlier
 * request had no effect. A retry that was rejected before it reached the endpoint proves nothing.
 */
function getFailureStatus(error: unknown, wasUnknown: boolean): 'refused' | 'held' | 'abandoned' | 'unknown' {
  const approval = extractApprovalErrorCode(error)
  // A blocking rule is like a missing permission. A request that waits for its approval has not been carried out.
  if (approval) return wasUnknown && !awaitsApproval(approval) ? 'unknown' : 'held'
  const kind = classifyFailure(error)
  if (kind === 'unknown') return 'unknown'
  if (wasUnknown) return kind === 'refused' && !isAuthChallengeRequired(error) ? 'refused' : 'unknown'
  return kind === 'unauthenticated' ? 'abandoned' : 'refused'
}

/** Keeps one submission for each run of a flow, so that leaving its form and coming back sends nothing twice. */
export function createRunSubmissions<Data, Variables extends Record<string, unknown>>() {
  let latest: { runId: string; submission: Submission<Data, Variables> } | undefined
  return (runId: string): Submission<Data, Variables> => {
    if (latest?.runId !== runId) latest = { runId, submission: new Submission(runId) }
    return latest.submission
  }
}
