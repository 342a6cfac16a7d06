import { isEqualByValue } from '@/utils/isEqualByValue'
import type { OperationResult } from '../operationResult'
import { type PollConfig, Polling, type PollingState } from '../polling'
import { RENDERING_MS } from './renderingTime'
import type { StoredResult } from './StoredResult'

type Ask = () => void

/** An operation with its variables, shared by all that read it. How it is asked for is its kind's business. */
export abstract class ObservableOperation {
  private ask: Ask = () => {}
  private polling?: Polling
  private pollConfig?: PollConfig

  constructor(protected readonly stored: StoredResult) {}

  getCurrentResult(): OperationResult {
    return this.stored.getCurrentResult()
  }

  /** Nothing when it neither polls nor retries. */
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

  /** For a reader that has nothing to show: joins what runs already. */
  protected wait(ask: Ask, config: PollConfig | undefined): Promise<void> {
    this.poll(ask, config)
    const isComing = this.stored.isFetching || this.polling?.state.isRetrying
    return isComing ? this.stored.waitForAnswer() : this.askAndWait(ask)
  }

  private askAndWait(ask: Ask): Promise<void> {
    // First, since the answer may be there at once.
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
