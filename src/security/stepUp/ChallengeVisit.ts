/*
 * Runs the exchange with one challenge page as a small state machine that has no UI of its own.
 * Page events enter through the receive methods, app events through begin, deliverEmailLink and
 * setActive, and every effect leaves through `needs`. The page is covered until it reports ready,
 * gets the context in reply, and is loaded again with growing delays if it can't be reached before
 * that. Once its process is gone, page events are ignored, while a finished visit mainly refuses
 * links and retries.
 */
import { AppLogger } from '@/observability/AppLogger'
import type { WebPageError, WebPageLoad, WebPageMessage } from '@/platform/webPage.types'
import type { acfMessages } from './acfMessages'
import {
  ACF_CANCELLED_EVENT,
  ACF_COMPLETE_EVENT,
  ACF_CONTEXT_BRIDGE,
  ACF_EMAIL_LINK_BRIDGE,
  ACF_EMAIL_LINK_DELIVERY_FAILED_EVENT,
  ACF_EMAIL_LINK_DELIVERY_INVOKED_EVENT,
  ACF_EMAIL_LINK_FRAME_WAIT_EVENT,
  ACF_INVALID_SPEC_EVENT,
  ACF_READY_EVENT,
  type AcfChallengeContext,
  type AcfCompletion,
  parseAcfComplete,
  parseAcfInvalidSpec,
} from './challengeBridge'
import { describeContext, describePageEvent } from './challengeLog'
import { classifyWebViewError, isAndroidWebViewErrorPage } from './classifyWebViewError'

export type ChallengeHost = {
  /** Posted unchanged to the page whenever it is ready for it. */
  context: AcfChallengeContext
  onComplete: (completion: AcfCompletion) => void
  onCancel: () => void
  /** The page's process has ended. Called once. */
  onDocumentInvalidated: () => void
  trackAcf: (eventName: string, fields: Record<string, unknown>) => void
  elapsedMs: () => number
  timeBucket: (milliseconds: number) => string
}

/**
 * Adds to the host's callbacks what the web view component itself supplies: posting, toasts, the
 * cover and reloading.
 */
export type ChallengeVisitNeeds = ChallengeHost & {
  post: (name: string, payload: unknown) => void
  showError: (text: keyof typeof acfMessages) => void
  onCover: (isCovered: boolean) => void
  loadAfresh: () => void
}

const revealTimeout = 10_000
const maxRetries = 3
const firstRetryDelay = 1000
const maxRetryDelay = 8000

type Timer = ReturnType<typeof setTimeout>

/** Handles the messages between the app and one challenge page, from the first load to completion. */
export class ChallengeVisit {
  /**
   * True from the page's ready message until the page is covered again for another load.
   */
  private isBridgeReady = false
  private isInvalidated = false
  private isFinished = false
  private isActive = true
  /**
   * Counts the retries scheduled since the last begin. Stopping a retry doesn't give the attempt
   * back.
   */
  private retryCount = 0
  private revealTimer: Timer | undefined
  private retryTimer: Timer | undefined
  /** An e-mail link held until the page can receive it. */
  private pendingLink: string | null = null
  /**
   * Names already sent by trackOnce. They last as long as the visit, so a reload doesn't report
   * loaded or ready again.
   */
  private readonly tracked = new Set<string>()

  constructor(private needs: ChallengeVisitNeeds) {}

  /**
   * Swaps in the callbacks of the latest render. Timers and handlers read `this.needs` when they
   * run, so they use the new ones as well.
   */
  connect(needs: ChallengeVisitNeeds): void {
    this.needs = needs
  }

  /** Call when the URL changes and when its cookies have loaded. Returns a cleanup function. */
  begin(hasCookies: boolean): () => void {
    this.retryCount = 0
    this.cover(hasCookies)
    // Without this cleanup, a retry scheduled for the previous URL could reload the new page.
    return () => {
      this.stopRetry()
      clearTimeout(this.revealTimer)
      this.pendingLink = null
    }
  }

  /**
   * The receive methods are arrow properties, so they keep `this` when passed directly as props.
   */
  readonly receiveLoad = ({ url }: Pick<WebPageLoad, 'url'>): void => {
    if (this.isInvalidated) return
    // Android shows its own error page after a failed load, and that page reports a load as well.
    // Without this check it would be tracked as a successful one.
    if (isAndroidWebViewErrorPage(url)) {
      this.trackError('android_error_page', 'load_error', false)
    } else this.trackOnce('acf.mobile.loaded', { time_to_load: this.needs.elapsedMs() })
  }

  readonly receiveMessage = ({ name, message }: Pick<WebPageMessage, 'name' | 'message'>): void => {
    if (this.isInvalidated) return
    if (name === ACF_EMAIL_LINK_FRAME_WAIT_EVENT || name === ACF_EMAIL_LINK_DELIVERY_INVOKED_EVENT) return
    if (name === ACF_EMAIL_LINK_DELIVERY_FAILED_EVENT) {
      if (!this.isFinished) this.needs.showError('emailLinkDeliveryFailed')
      return
    }
    // The message of a completion contains the secret, so a description is logged instead of the
    // text.
    AppLogger.debug(`[acf] ← ${name} ${describePageEvent(name, message)}`)
    if (name === ACF_READY_EVENT) return this.greet()
    if (name === ACF_COMPLETE_EVENT) return this.complete(message)
    if (name === ACF_CANCELLED_EVENT) {
      this.finish()
      // Tracked before the host is told, because the host ends its flow in the callback and its
      // tracking depends on that flow being current.
      this.needs.trackAcf('acf.mobile.cancelled', { time_to_cancel: this.needs.elapsedMs() })
      return this.needs.onCancel()
    }
    if (name === ACF_INVALID_SPEC_EVENT) return this.refuseContext(message)
    AppLogger.error(`[acf] Unexpected bridge event: ${name}`)
    this.needs.trackAcf('acf.mobile.bridge_error', { event: name, reason: 'unexpected_event' })
  }

  /** True when the page will be loaded again. */
  readonly receiveError = ({ code, description = '' }: Omit<WebPageError, 'url'>): boolean => {
    if (this.isInvalidated) return false
    const category = classifyWebViewError(Number(code))
    const isPassing = category === 'connectivity' || category === 'timeout'
    // A pending timer counts as a retry in hand, even when it is the third and the count has
    // reached the maximum.
    const canRetry = this.retryTimer !== undefined || this.retryCount < maxRetries
    // A page that has reported ready is not reloaded, since that would throw away what the user
    // has done in it.
    const willRetry = isPassing && canRetry && !this.isBridgeReady
    AppLogger[willRetry ? 'warn' : 'error'](`[acf] WebView error (code=${code})`, {
      code,
      category,
      description_length: description.length,
    })
    this.trackError('webview_error', category, willRetry, { code })
    if (willRetry) this.retryLater()
    return willRetry
  }

  readonly receiveProcessGone = (): void => {
    if (this.isInvalidated) return
    // Set first and not reset, so a second report or a late message has no effect.
    this.isInvalidated = true
    this.pendingLink = null
    this.stopRetry()
    clearTimeout(this.revealTimer)
    this.trackError('render_process_gone', 'unknown', false)
    this.needs.onDocumentInvalidated()
  }

  /** Posts the link to the page as soon as it is ready and the app is in the foreground. */
  deliverEmailLink(url: string | null): void {
    // Null clears a held link, and so does any URL that arrives after the visit has ended.
    this.pendingLink = this.isInvalidated || this.isFinished ? null : url
    this.flushLink()
  }

  setActive(isActive: boolean): void {
    this.isActive = isActive
    this.flushLink()
  }

  private flushLink(): void {
    // Whichever condition is met last triggers the post, as deliverEmailLink, greet and setActive
    // all end here.
    if (!this.pendingLink || !this.isBridgeReady || !this.isActive) return
    this.needs.post(ACF_EMAIL_LINK_BRIDGE, { url: this.pendingLink })
    this.pendingLink = null
  }

  private greet(): void {
    const { context, elapsedMs, timeBucket } = this.needs
    // The page is alive after all, so a scheduled reload must not replace it.
    this.stopRetry()
    this.needs.post(ACF_CONTEXT_BRIDGE, context)
    AppLogger.debug(`[acf] → ${ACF_CONTEXT_BRIDGE} ${describeContext(context)}`)
    // Must be set before flushLink below, which holds the link back otherwise. The page thus
    // receives the context first and the link second.
    this.isBridgeReady = true
    clearTimeout(this.revealTimer)
    this.needs.onCover(false)
    const time = elapsedMs()
    this.trackOnce('acf.mobile.ready', { time_to_ready: time, time_to_ready_bucket: timeBucket(time) })
    this.flushLink()
  }

  private complete(message: string): void {
    const completion = parseAcfComplete(message)
    // A malformed payload leaves the visit open, so the page can still send a valid one.
    if (!completion) {
      AppLogger.error('[acf] Ignoring malformed acf_complete payload')
      const fields = { event: ACF_COMPLETE_EVENT, reason: 'malformed_payload' }
      return this.needs.trackAcf('acf.mobile.bridge_error', fields)
    }
    this.finish()
    this.needs.trackAcf('acf.mobile.completed', { time_to_complete: this.needs.elapsedMs() })
    this.needs.onComplete(completion)
  }

  private refuseContext(message: string): void {
    const { reason = 'unknown_invalid_spec', recoverable } = parseAcfInvalidSpec(message) ?? {}
    AppLogger.error(`[acf] Page reported an invalid spec: ${reason}`)
    this.needs.trackAcf('acf.mobile.bridge_error', { event: ACF_INVALID_SPEC_EVENT, reason })
    // The page can go on by itself, so it stays open and the user sees no error.
    if (recoverable) return
    this.needs.showError('authMethodUnsupported')
    this.finish()
    this.needs.onCancel()
  }

  private finish(): void {
    this.isFinished = true
    this.pendingLink = null
    this.stopRetry()
  }

  private retryLater(): void {
    // Several errors from one failed load lead to a single retry.
    if (this.retryTimer) return
    // Doubles with each attempt: counts 0, 1 and 2 give 1000, 2000 and 4000 ms. The cap would
    // apply from a count of 3, where 8000 is also the computed value.
    const delay = Math.min(firstRetryDelay * 2 ** this.retryCount, maxRetryDelay)
    this.retryCount += 1
    this.retryTimer = setTimeout(() => {
      // Cleared before loading, so that a failure of the new load can schedule the next retry.
      this.retryTimer = undefined
      this.cover(true)
      this.needs.loadAfresh()
    }, delay)
  }

  private stopRetry(): void {
    clearTimeout(this.retryTimer)
    // receiveError takes a defined timer as a pending retry, so clearing the timeout alone is not
    // enough.
    this.retryTimer = undefined
  }

  /** Hides the page until it reports ready, or for at most `revealTimeout` once it is loading. */
  private cover(isLoading: boolean): void {
    this.isBridgeReady = false
    clearTimeout(this.revealTimer)
    this.needs.onCover(true)
    // While the cookies are still loading there is no page to reveal, so the cover stays without a
    // time limit until begin is called again.
    if (isLoading) this.revealTimer = setTimeout(() => this.needs.onCover(false), revealTimeout)
  }

  private trackOnce(eventName: string, fields: Record<string, unknown>): void {
    if (this.tracked.has(eventName)) return
    this.tracked.add(eventName)
    this.needs.trackAcf(eventName, fields)
  }

  private trackError(type: string, category: string, willRetry: boolean, more: Record<string, unknown> = {}) {
    const fields = { error_type: type, ...more, error_category: category, will_retry: willRetry }
    this.needs.trackAcf('acf.mobile.error', fields)
  }
}
