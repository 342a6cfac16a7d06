/*
 * Follows one stay on the web-based sign-in or sign-up page and turns what the web view reports
 * into page states, toasts, logs and analytics. The receive methods take the web view's loads,
 * errors and messages, and results leave through the callbacks in needs, which connect can replace
 * at any time. A failed load goes to retryLater, which waits longer after each failure, or to
 * giveUp once the retries are used up; a real load sets the count back to zero. The screen must
 * call end on unmount, because pending timers would otherwise still call into it.
 */
import { randomUUID } from 'expo-crypto'
import showToast, { hideToast } from '@/design-system/toast/showToast'
import { AppLogger } from '@/observability/AppLogger'
import type { WebPageError, WebPageLoad, WebPageMessage } from '@/platform/webPage.types'
import { classifyWebViewError, isAndroidWebViewErrorPage } from '@/security/stepUp/classifyWebViewError'
import { getSafeUrlMetadata } from '@/transport/http/getSafeUrlMetadata'
import {
  type AuthenticationType,
  getAuthAnalyticsEventName,
  resolveAuthAnalyticsType,
  stripQueryAndFragment,
} from './authAnalytics'
import type { authenticationMessages } from './authenticationMessages'
import { completeLogin, type CompleteLoginNeeds } from './completeLogin'
import { describePayload, parseBrowserUrl } from './pageMessages'

/**
 * 'loading' is sent when a load starts afresh, 'ready' once the page counts as interactive and
 * 'failed' when the retries have run out. Nothing is sent on construction, so the screen needs a
 * first state of its own.
 */
export type PageState = 'loading' | 'ready' | 'failed'

export type AuthenticationVisitNeeds = CompleteLoginNeeds & {
  track: (eventName: string, metadata: Record<string, unknown>) => Promise<unknown>
  openUrlInAppBrowser: (url: string) => Promise<unknown>
  getText: (name: keyof typeof authenticationMessages) => string
  onPageState: (state: PageState) => void
  /** Remounts the web view. */
  loadAfresh: () => void
  /** Called shortly after each load, when the page's history has settled. */
  onSettled: () => void
}

/**
 * Six failures in a row each schedule another load, and the seventh gives up.
 */
const maxRetries = 6
/**
 * In seconds, unlike the two times below, which are in milliseconds.
 */
const maxRetryDelay = 60
const interactiveFallback = 1500
const settleTime = 100
// The web view's error code for a navigation that it cancelled itself.
const cancelled = -999

const secondsSince = (time: number) => (Date.now() - time) / 1000

/** The state of one visit to the sign-in or sign-up page, from the screen's mount to its unmount. */
export class AuthenticationVisit {
  private readonly flowId = randomUUID()
  private readonly startedAt = Date.now()
  /**
   * Moves on with each fresh load, while startedAt stays put for the login's elapsed time. The
   * initial value reads startedAt, so this field must be declared after it.
   */
  private loadStartedAt = this.startedAt
  private retryCount = 0
  private isInteractive = false
  private hasLastingToast = false
  /**
   * Events sent once per visit. 'signUpViewed' is separate from 'viewed' because a visit that
   * opens on sign-in can go on to count a view of sign-up too.
   */
  private readonly reported = new Set<'viewed' | 'loaded' | 'signUpViewed'>()
  private readonly timers = new Map<'retry' | 'interactive' | 'settled', ReturnType<typeof setTimeout>>()
  /** The page that the user is on now, which may differ from the one first opened. */
  private pageType: AuthenticationType

  constructor(
    private readonly type: AuthenticationType,
    private needs: AuthenticationVisitNeeds,
  ) {
    this.pageType = type
  }

  /**
   * Handlers and timers read this.needs when they run, so the new callbacks also serve a timer
   * that was started earlier.
   */
  connect(needs: AuthenticationVisitNeeds): void {
    this.needs = needs
  }

  begin(): void {
    if (this.reported.has('viewed')) return
    this.reported.add('viewed')
    this.report('viewed')
  }

  end(): void {
    for (const timer of this.timers.values()) clearTimeout(timer)
    // Its retry action would not work once this screen has unmounted.
    this.takeToastAway()
  }

  reportTap(button: 'back' | 'forward' | 'refresh'): void {
    this.report('button_tapped', { button })
  }

  /** Called by the toolbar and by the retry toast. */
  readonly startOver = () => {
    // The toast goes first because it may be the one whose tap led here. Resetting the count gives
    // the new load its full six retries.
    this.takeToastAway()
    this.retryCount = 0
    this.loadAfresh()
  }

  readonly receiveLoad = ({ url, preloadedInteractive }: WebPageLoad) => {
    // Android's own error page also arrives as a load. Taking it for a success would reset the
    // retry count and cancel the retry that the error had just scheduled.
    if (isAndroidWebViewErrorPage(url)) return
    this.retryCount = 0
    this.stop('retry')
    // Must precede reportLoad, because report names its events after pageType.
    this.pageType = resolveAuthAnalyticsType(url, this.pageType)
    this.reportLoad(stripQueryAndFragment(url))
    // A page that sends no ui_interactive message counts as interactive 1.5 seconds after its
    // load. Another load within that time restarts the wait.
    if (preloadedInteractive) this.markInteractive()
    else if (!this.isInteractive) this.start('interactive', interactiveFallback, this.markInteractive)
    this.start('settled', settleTime, () => this.needs.onSettled())
  }

  /** Returns true if a retry has been scheduled. */
  readonly receiveError = ({ code, description = '', url }: WebPageError): boolean => {
    const { scheme: url_scheme, host: url_host, path: url_path } = getSafeUrlMetadata(url)
    const address = { url_scheme, url_host, url_path }
    if (Number(code) === cancelled) {
      const fields = { flow_id: this.flowId, error_code: code, ...address }
      AppLogger.warn('WebView navigation cancelled (ignored)', fields)
      return false
    }
    // With retryCount at 5 the sixth and last retry is scheduled; at 6 the visit gives up.
    const canRetry = this.retryCount < maxRetries
    const error_category = classifyWebViewError(Number(code))
    // Failures that will be retried, and lost connections or timeouts even after the last retry,
    // are logged as warnings. Other kinds become errors once no retry is left.
    const isExpected = canRetry || error_category === 'connectivity' || error_category === 'timeout'
    const text = canRetry ? 'WebView navigation error (retrying)' : 'WebView navigation error'
    AppLogger[isExpected ? 'warn' : 'error'](text, {
      flow_id: this.flowId,
      error_code: code,
      error_category,
      error_description_length: description.length,
      ...address,
      retry_count: this.retryCount,
    })
    this.report('network_error')
    if (canRetry) this.retryLater(code, description, address)
    else this.giveUp(code, address)
    return canRetry
  }

  /** Android ends the page's process to free memory. Reloading cannot revive such a view, only a new one can. */
  readonly receiveProcessGone = () => {
    AppLogger.warn('WebView process gone, loading afresh', { flow_id: this.flowId })
    this.startOver()
  }

  readonly receiveMessage = (message: WebPageMessage) => {
    switch (message.name) {
      case 'ui_interactive':
        return this.markInteractive()
      case 'web_login_error': {
        // The page shows the error to the user itself.
        const payload = describePayload(message.message)
        AppLogger.warn('WebView reported login error', { flow_id: this.flowId, ...payload })
        return this.reportError('webview_js_error', { message_name: message.name, ...payload })
      }
      case 'open_browser_url':
        return this.openBrowserUrl(message)
      case 'did_login':
        // isSignUp is settled when the message arrives, whereas elapsedSeconds is a function, so
        // the time is measured at the moment completeLogin calls it.
        return void completeLogin(message, this.needs, {
          flowId: this.flowId,
          isSignUp: this.pageType === 'signUp',
          elapsedSeconds: () => secondsSince(this.startedAt),
          report: (fields) => this.report('attempt.success', fields),
          refuse: (text, error) => this.refuse(message, text, error),
        })
      default:
        return undefined
    }
  }

  private reportLoad(url: string): void {
    // The user has moved from sign-in to sign-up within the page. As pageType has already changed,
    // this second 'viewed' is counted for sign-up.
    if (this.type === 'signIn' && this.pageType === 'signUp' && !this.reported.has('signUpViewed')) {
      this.reported.add('signUpViewed')
      this.report('viewed')
    }
    if (!this.reported.has('loaded')) {
      this.reported.add('loaded')
      // Measured from the latest fresh load, so the time spent on failed loads and waiting between
      // retries is left out.
      const time_to_load = secondsSince(this.loadStartedAt)
      AppLogger.info('Login WebView loaded', { flow_id: this.flowId, url, time_to_load })
      this.report('loaded', { time_to_load })
    }
    this.report('redirect', { redirect_url: url })
  }

  /**
   * Reached from the page's message, from a preloaded load or from the fallback timer. Stopping
   * that timer keeps it from reporting the same page again.
   */
  private readonly markInteractive = () => {
    this.isInteractive = true
    this.stop('interactive')
    this.needs.onPageState('ready')
    this.report('ui_interactive')
  }

  private loadAfresh(): void {
    // A retry still waiting would remount the web view a second time, and an old fallback timer
    // could declare the new page ready too early. Clearing isInteractive lets the next load start
    // its own fallback.
    this.stop('retry')
    this.stop('interactive')
    this.isInteractive = false
    this.loadStartedAt = Date.now()
    this.needs.onPageState('loading')
    this.needs.loadAfresh()
  }

  private retryLater(code: WebPageError['code'], description: string, address: object): void {
    showToast('error', description || this.needs.getText('errorGeneric'))
    // The count is read before it is raised, so the delays run 1, 2, 4, 8, 16 and 32 seconds.
    const delay_seconds = Math.min(2 ** this.retryCount, maxRetryDelay)
    this.retryCount += 1
    const retry_count = this.retryCount
    AppLogger.info('Scheduling WebView retry', { flow_id: this.flowId, retry_count, delay_seconds })
    // The description itself is shown to the user, but logs and analytics get just its length.
    const error_description_length = description.length
    const payload = { error_code: code, error_description_length, ...address, retry_count, delay_seconds }
    this.reportError(String(code), payload, 'retry')
    this.start('retry', delay_seconds * 1000, () => {
      AppLogger.info('Retrying WebView load', { flow_id: this.flowId, retry_count })
      this.loadAfresh()
    })
  }

  private giveUp(code: WebPageError['code'], address: object): void {
    const payload = { error_code: code, ...address, retry_count: this.retryCount }
    this.reportError(String(code), payload, 'retry_exceeded')
    this.needs.onPageState('failed')
    this.showLastingError('connectionFailed', this.startOver)
  }

  private openBrowserUrl(message: WebPageMessage): void {
    const { data, error } = parseBrowserUrl(message.message)
    if (!data) return this.refuse(message, 'Failed to parse open_browser_url message', error)
    // The query and fragment are stripped for the log and the event, while the browser is given
    // the full URL.
    const url = stripQueryAndFragment(data.url)
    AppLogger.info('Opening external browser URL', { flow_id: this.flowId, url })
    this.report('open_browser_url', { open_browser_url: url })
    this.needs.openUrlInAppBrowser(data.url).catch(() => {
      AppLogger.error('Failed to open external browser URL', { flow_id: this.flowId, url })
      this.showLastingError('errorGeneric')
    })
  }

  private refuse({ name, message }: WebPageMessage, text: string, parse_error: unknown): void {
    const payload = { message_name: name, ...describePayload(message) }
    AppLogger.error(text, { flow_id: this.flowId, ...payload, parse_error })
    this.reportError('parse_error', payload)
    this.showLastingError('errorGeneric')
  }

  /**
   * Shows a toast that stays until something removes it. Unless another action is passed, a tap
   * merely takes it away.
   */
  private showLastingError(
    text: 'errorGeneric' | 'connectionFailed',
    onPress: () => void = this.takeToastAway,
  ): void {
    this.hasLastingToast = true
    showToast('error', this.needs.getText(text), { autoHide: false, onPress })
  }

  private readonly takeToastAway = () => {
    // The flag limits this to lasting toasts, so a retry toast, which sets no flag, is not hidden
    // on its account.
    if (this.hasLastingToast) hideToast()
    this.hasLastingToast = false
  }

  private reportError(error_code: string, payload: object, error_flow?: string): void {
    // The details travel as one JSON string, and error_flow is left out altogether when it is not
    // given.
    const payload_json = JSON.stringify(payload)
    this.report('error', { error_code, ...(error_flow && { error_flow }), payload_json })
  }

  private report(event: Parameters<typeof getAuthAnalyticsEventName>[1], fields: object = {}): void {
    const name = getAuthAnalyticsEventName(this.pageType, event)
    void this.needs.track(name, { flow_id: this.flowId, ...fields })
  }

  private start(name: 'retry' | 'interactive' | 'settled', delay: number, run: () => void): void {
    this.stop(name)
    this.timers.set(name, setTimeout(run, delay))
  }

  private stop(name: 'retry' | 'interactive' | 'settled'): void {
    // Clearing a timer that has fired or was never set does nothing, so callers need not check
    // first.
    clearTimeout(this.timers.get(name))
  }
}
