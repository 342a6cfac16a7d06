/*
 * Runs the exchange that puts a card into the phone's wallet, and reports it to the screen, to
 * analytics and to the log. A start opens the wallet under a new attempt id; the wallet then asks
 * for encrypted data, which is fetched from the server and handed back, and a last event ends the
 * attempt. All handlers share one attempt and look it up by id, so events for an ended or foreign
 * attempt have no effect. Listening has to begin before the start, or the wallet's events reach
 * nobody.
 */
import { randomUUID } from 'expo-crypto'
import { AppLogger } from '@/observability/AppLogger'
import { ApplePushProvisioning } from '@/platform/walletProvisioning'
import type { WalletEvents } from '@/platform/walletProvisioning.types'
import type { KelmorFetch } from '@/transport/http/KelmorFetch'
import {
  fetchDetails,
  getDetailsRequest,
  getProvisioningFailureCode,
  isPushProvisioningDetailsResponse,
} from './pushProvisioningDetails'

export type ProvisioningCard = {
  cardId: string
  cardholderName: string
  lastFour: string
  /** Empty for a card that was never in a wallet. */
  primaryAccountIdentifier: string
  paymentNetwork: string
}

/** What the screen shows of the card's latest attempt. */
export type ProvisioningView = {
  cardId: string
  state: 'idle' | 'loading' | 'success' | 'canceled' | 'error'
  error: string | null
}

/**
 * What the class needs from its surroundings. The view is shown at the start of an attempt and
 * again at its end, but not when listening stops.
 */
export type ProvisioningTools = {
  fetch: KelmorFetch
  track: (name: string, metadata: Record<string, string>) => Promise<unknown>
  increment: (name: string, tags: Record<string, string>) => void
  show: (view: ProvisioningView) => void
}

/**
 * Every phase but "active" is final. "invalidated" is set when listening stops and is neither
 * shown nor counted; the other three go through end.
 */
type Phase = 'active' | 'success' | 'canceled' | 'error' | 'invalidated'

type Attempt = {
  id: string
  cardId: string
  paymentNetwork: string
  /** The wallet's latest request. Answers to earlier ones are dropped. */
  pendingRequestId: string | null
  phase: Phase
}

/**
 * Becomes the last part of the event and metric names in count, so renaming a step renames what is
 * reported.
 */
type Step = 'attempted' | 'succeeded' | 'canceled' | 'failed'

const tag = '[useApplePushProvisioning]'
const info = (text: string, ...fields: object[]) => AppLogger.info(`${tag} ${text}`, ...fields)
const warn = (text: string, fields: object) => AppLogger.warn(`${tag} ${text}`, fields)
const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error))

/**
 * Adds cards to the phone's wallet, one attempt at a time. An attempt ends once: with the wallet's own event, or with
 * the first failure. Only lengths of the names, keys and card data are logged.
 */
export class PushProvisioning {
  /**
   * Stays set after it has ended, with its final phase, until the next start replaces it. Being
   * non-null therefore does not mean that an attempt is running.
   */
  private attempt: Attempt | null = null
  private readonly tools: ProvisioningTools

  constructor(tools: ProvisioningTools) {
    this.tools = tools
  }

  /** Returns a function that ends the attempt and stops listening. */
  listen(): () => void {
    const subscriptions = [
      ApplePushProvisioning.addListener('onRequestEncryptedData', (event) => void this.answer(event)),
      ApplePushProvisioning.addListener('onProvisioningComplete', ({ attemptId }) => {
        // Undefined for another attempt's id and for one that has ended. Without this check, a
        // completion arriving after a failure would turn the error into a success and count a
        // second outcome.
        const attempt = this.getActive(attemptId)
        if (!attempt) return
        info('onProvisioningComplete received — card added successfully')
        this.end(attempt, 'success', 'succeeded')
      }),
      ApplePushProvisioning.addListener('onProvisioningCanceled', ({ attemptId }) => {
        const attempt = this.getActive(attemptId)
        if (!attempt) return
        info('onProvisioningCanceled received — user dismissed')
        this.end(attempt, 'canceled', 'canceled')
      }),
      ApplePushProvisioning.addListener('onProvisioningError', (event) => {
        const attempt = this.getActive(event.attemptId)
        if (!attempt) return
        warn('onProvisioningError received from native', {
          native_domain: event.nativeDomain,
          native_code: event.nativeCode,
          failure_code: getProvisioningFailureCode(event.message),
        })
        this.fail(attempt, event.message)
      }),
    ]
    return () => {
      // A fetch under way is not aborted, so the phase is what stops it: when the response
      // arrives, isCurrent is false and nothing is handed to the wallet or shown. An attempt that
      // has already ended keeps its outcome.
      if (this.attempt?.phase === 'active') this.attempt.phase = 'invalidated'
      for (const subscription of subscriptions) subscription.remove()
    }
  }

  /** Rejects if the wallet could not be opened. Does nothing during another attempt. */
  async start(card: ProvisioningCard): Promise<void> {
    // Resolves instead of rejecting, so a second tap on the button causes no error and leaves the
    // running attempt as it is.
    if (this.attempt?.phase === 'active') return info('startProvisioning ignored while an attempt is active')
    const { cardId, cardholderName, lastFour, primaryAccountIdentifier, paymentNetwork } = card
    const attempt: Attempt = {
      id: randomUUID(),
      cardId,
      paymentNetwork,
      pendingRequestId: null,
      phase: 'active',
    }
    // Set before the native call, because the wallet's events may arrive while that call is still
    // pending and would be dropped without a matching active attempt.
    this.attempt = attempt
    this.tools.show({ cardId, state: 'loading', error: null })
    this.count(attempt, 'attempted')
    info('startProvisioning called', {
      cardId,
      lastFour,
      primaryAccountIdentifier: primaryAccountIdentifier || '(empty)',
      paymentNetwork,
      cardholderName: cardholderName ? `(${cardholderName.length} chars)` : '(empty)',
    })
    // A resolved call does not mean that the card was added. The attempt stays active until an
    // event, a failed answer or the end of listening.
    try {
      await ApplePushProvisioning.startProvisioning(
        attempt.id,
        cardholderName,
        lastFour,
        primaryAccountIdentifier,
        paymentNetwork,
      )
      info('startProvisioning native call succeeded')
    } catch (error) {
      // Does nothing if an event has already ended the attempt, but the error is rethrown either
      // way, so the caller has to catch it even though the screen learns of the failure through
      // show.
      this.fail(attempt, messageOf(error))
      throw error
    }
  }

  /** Fetches the card's data, encrypted for this device, and hands it to the wallet. */
  private async answer(request: WalletEvents['onRequestEncryptedData']): Promise<void> {
    const { attemptId, requestId, nonce, nonceSignature, certificates } = request
    const attempt = this.getActive(attemptId)
    if (!attempt) return
    // Replaces any earlier request of the same attempt. If "r2" arrives while "r1" is being
    // fetched, the response for "r1" no longer matches and is dropped.
    attempt.pendingRequestId = requestId
    // Looks everything up anew on each call, since both the phase and the latest request can
    // change during an await.
    const isCurrent = () => this.getActive(attemptId)?.pendingRequestId === requestId
    const start = Date.now()
    info('onRequestEncryptedData received from native', {
      nonceLength: nonce.length,
      nonceSignatureLength: nonceSignature.length,
      certificateCount: certificates.length,
      certificateLengths: certificates.map(({ length }) => length),
    })
    try {
      const { details, fetchDurationMs } = await this.readDetails(attempt.cardId, request)
      // Checked again after the fetch, as the wallet may have asked anew, or the attempt may have
      // ended, in the meantime.
      if (!isCurrent()) return
      info('calling completeProvisioning native')
      await ApplePushProvisioning.completeProvisioning(
        attemptId,
        requestId,
        details.contents,
        details.activation_data,
        details.ephemeral_public_key,
      )
      info('completeProvisioning native call returned', {
        totalDurationMs: Date.now() - start,
        fetchDurationMs,
      })
    } catch (error) {
      const message = messageOf(error)
      warn('onRequestEncryptedData handler failed', {
        totalDurationMs: Date.now() - start,
        errorName: error instanceof Error ? error.name : undefined,
        failure_code: getProvisioningFailureCode(message),
      })
      // The failure of an outdated request is logged above but leaves the attempt alive, because
      // the newer request can still succeed.
      if (isCurrent()) this.fail(attempt, message)
    }
  }

  private async readDetails(cardId: string, request: WalletEvents['onRequestEncryptedData']) {
    // The address carries the nonce, its signature and the certificates, which is why only its
    // length and the number of parameters are logged.
    const { url, paramCount } = getDetailsRequest(cardId, request)
    info('calling push_provisioning_details', { cardId, urlLength: url.length, paramCount })
    const start = Date.now()
    const response = await fetchDetails(this.tools.fetch, url)
    const fetchDurationMs = Date.now() - start
    const { status, ok } = response
    const contentType = response.headers.get('content-type')
    info('push_provisioning_details response received', { status, ok, fetchDurationMs, contentType })
    if (!ok) {
      // The body is read for its length alone. If reading it fails, the length counts as 0, so
      // that error cannot hide the status error thrown below.
      const errorBodyLength = await response.text().then(
        ({ length }) => length,
        () => 0,
      )
      warn('push_provisioning_details request failed', { status, fetchDurationMs, errorBodyLength })
      // The failure code is derived from the message text alone, so rewording this error or the
      // one below can change the code that is logged.
      throw new Error(`Push provisioning details request failed with status ${status}`)
    }
    // Kept as unknown until the check below has passed. A body that is not valid JSON rejects here
    // and ends up in the catch of answer like the other failures.
    const details: unknown = await response.json()
    if (!isPushProvisioningDetailsResponse(details)) {
      warn('push_provisioning_details response missing fields', {
        response_contract: 'missing_required_fields',
      })
      throw new Error('Push provisioning details response missing fields')
    }
    info('push_provisioning_details parsed response', {
      hasContents: true,
      contentsLength: details.contents.length,
      hasActivationData: true,
      activationDataLength: details.activation_data.length,
      hasEphemeralPublicKey: true,
      ephemeralPublicKeyLength: details.ephemeral_public_key.length,
    })
    return { details, fetchDurationMs }
  }

  private getActive(attemptId: string): Attempt | undefined {
    const { attempt } = this
    return attempt?.id === attemptId && attempt.phase === 'active' ? attempt : undefined
  }

  /**
   * Checks the phase itself because start can call it after a wallet event has already ended the
   * attempt; this keeps it to one outcome and one error log.
   */
  private fail(attempt: Attempt, message: string): void {
    if (!this.getActive(attempt.id)) return
    this.end(attempt, 'error', 'failed', message)
    AppLogger.error(`${tag} Push provisioning failed`, { failure_code: getProvisioningFailureCode(message) })
  }

  private end(
    attempt: Attempt,
    phase: 'success' | 'canceled' | 'error',
    step: Step,
    error: string | null = null,
  ): void {
    // Changed before the screen is told, so that whatever show sets off already finds the attempt
    // ended and a new start is not ignored.
    attempt.phase = phase
    this.tools.show({ cardId: attempt.cardId, state: phase, error })
    this.count(attempt, step)
  }

  private count({ cardId, paymentNetwork }: Attempt, step: Step): void {
    const tags = { payment_network: paymentNetwork }
    // Not awaited, and a rejection is swallowed, so analytics can neither delay nor fail an
    // attempt. The card id goes into the event only, not into the metric's tags.
    this.tools
      .track(`mobile_tillbook_cardora_apple_push_provisioning_${step}`, { card_id: cardId, ...tags })
      .catch(() => {})
    // A cancellation is tracked as an event but raises no metric, whereas "failed", for example,
    // does both.
    if (step !== 'canceled')
      this.tools.increment(`mobile_tillbook_metrics_cardora_apple_push_provisioning_${step}`, tags)
  }
}
