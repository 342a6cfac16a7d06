type Outcome<Value> =
  { status: 'pending' } | { status: 'fulfilled'; value: Value } | { status: 'rejected'; reason: unknown }

/** A promise with its outcome exposed, so that a render can read a settled one synchronously. */
export type StatefulPromise<Value> = {
  outcome: Outcome<Value>
  /** Never rejects: await it, then read `outcome`. */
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

/** For use during render: returns the value, suspends while pending, or throws the rejection reason. */
export function unwrap<Value>({ outcome, settled }: StatefulPromise<Value>): Value {
  if (outcome.status === 'fulfilled') return outcome.value
  throw outcome.status === 'rejected' ? outcome.reason : settled
}
