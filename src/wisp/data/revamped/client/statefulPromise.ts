type Outcome<Value> =
  { status: 'pending' } | { status: 'fulfilled'; value: Value } | { status: 'rejected'; reason: unknown }

/** A promise that says how it ended, so that a render can read a settled one at once. */
export type StatefulPromise<Value> = {
  outcome: Outcome<Value>
  /** Never rejects: who waits for it looks at the outcome. */
  settled: Promise<void>
}

export function transformToStatefulPromise<Value>(promise: Promise<Value>): StatefulPromise<Value> {
  const stateful: StatefulPromise<Value> = {
    outcome: { status: 'pending' },
    settled: promise.then(
      (value) => {
        stateful.outcome = { status: 'fulfilled', value }
      },
      (reason: unknown) => {
        stateful.outcome = { status: 'rejected', reason }
      },
    ),
  }
  return stateful
}

/** The value, for a render: suspends while there is none, and raises a failure. */
export function unwrap<Value>({ outcome, settled }: StatefulPromise<Value>): Value {
  if (outcome.status === 'fulfilled') return outcome.value
  throw outcome.status === 'rejected' ? outcome.reason : settled
}
