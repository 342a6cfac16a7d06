/*
 * Forwards metrics to `Metrics`, adding the messenger's use case to the tags of each call.
 */
import { Metrics } from '../metrics/Metrics'
import type { Tags } from '../sinks'
import type { CommsMetrics } from './fallbacks'
import { OBSERVABILITY_CONFIG } from './OBSERVABILITY_CONFIG'

/** What a messenger is used for. */
export const USE_CASES = {
  UNKNOWN: 'unknown',
  TEST_SECURE_FRAMEWORKS: 'test_secure_frameworks',
  ZORVAK_THIRD_PARTY: 'zorvakthirdparty',
  ACF: 'acf',
} as const

/**
 * The union of the values, not the keys, so a caller passes "acf" rather than "ACF".
 */
type UseCase = (typeof USE_CASES)[keyof typeof USE_CASES]

/** Sends a messenger's metrics, tagged with its use case. */
export class CommsObservabilityMetrics implements CommsMetrics {
  readonly #useCase: UseCase
  readonly #metrics = new Metrics(OBSERVABILITY_CONFIG)

  constructor(useCase: UseCase = USE_CASES.UNKNOWN) {
    this.#useCase = useCase
  }

  gauge(name: string, duration: number, tags: Tags = {}): void {
    this.#metrics.gauge(name, { duration }, this.withGlobalTags(tags))
  }

  increment(name: string, tags: Tags = {}): void {
    this.#metrics.increment(name, this.withGlobalTags(tags))
  }

  set(name: string, value: unknown, tags: Tags = {}): void {
    this.#metrics.set(name, value, this.withGlobalTags(tags))
  }

  withGlobalTags(tags: Tags): Tags {
    // `use_case` comes last so that a caller's tag cannot replace it: with "acf", `{ a: 1,
    // use_case: 'x' }` becomes `{ a: 1, use_case: 'acf' }`. The caller's object is left unchanged.
    return { ...tags, use_case: this.#useCase }
  }
}
