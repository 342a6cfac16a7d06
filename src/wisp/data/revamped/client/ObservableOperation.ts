import { isEqualByValue } from '@/utils/isEqualByValue'
import type { OperationResult } from '../operationResult'
import { type PollConfig, Polling, type PollingState } from '../polling'
import { RENDERING_MS } from './renderingTime'
import type { StoredResult } from './StoredResult'

type Ask = () => void

/** An operation with its variables, shared by all its readers. Subclasses define how it is fetched. */
export abstract class ObservableOperation {
  private ask: Ask = () => {}
  private polling?: Polling
  private pollConfig?: PollConfig

  constructor(protected readonly stored: StoredResult) {}

  getCurrentResult(): OperationResult {
    return this.stored.getCurrentResult()
  }

  /** Undefined if it neither polls nor retries. */
  getPollingState(): PollingState | undefined {
    return this.polling?.state
  }

  protected observe(
    onChange: () => void,
    ask: Ask,
    config: PollConfig | undefined,
    staleTime: number,
  ): () => void {
    const { stored } = this
    const stop = stored.subscribe(onChange)
    stored.reload = () => this.askAndWait(ask)
    this.poll(ask, config)
    if (!stored.isFetching && stored.isOlderThan(Math.max(staleTime, RENDERING_MS))) ask()
    else this.polling?.resume()
    return () => {
      stop()
      if (!stored.isUsed) this.polling?.stop()
    }
  }

  /** For a reader without data: joins the pending request or retry, or else starts a request. */
  protected wait(ask: Ask, config: PollConfig | undefined): Promise<void> {
    this.poll(ask, config)
    const isComing = this.stored.isFetching || this.polling?.state.isRetrying
    return isComing ? this.stored.waitForAnswer() : this.askAndWait(ask)
  }

  private askAndWait(ask: Ask): Promise<void> {
    // Start waiting first, because the response may arrive synchronously.
    const answer = this.stored.waitForAnswer()
    ask()
    return answer
  }

  private poll(ask: Ask, config: PollConfig | undefined): void {
    this.ask = ask
    if (!config || isEqualByValue(config, this.pollConfig)) return
    this.polling?.stop()
    this.pollConfig = config
    const polling = new Polling(config, () => {
      if (this.stored.isUsed || polling.state.isRetrying) this.ask()
    })
    this.polling = polling
    this.stored.onAnswer = (errors) => polling.answered(errors)
  }
}
