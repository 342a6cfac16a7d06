/*
 * Adds up the weights passed for each key, not the calls.
 */
import { AbstractTracker } from './AbstractTracker'

export class WeightCounter extends AbstractTracker<number, [weight: number]> {
  readonly track = (key: string, weight: number): void => {
    this.data[key] = (this.data[key] ?? 0) + weight
  }
}
