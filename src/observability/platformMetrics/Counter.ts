/*
 * Counts how often each key is tracked, starting from zero.
 */
import { AbstractTracker } from './AbstractTracker'

export class Counter extends AbstractTracker<number, []> {
  readonly track = (key: string): void => {
    this.data[key] = (this.data[key] ?? 0) + 1
  }
}
