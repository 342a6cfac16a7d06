/*
 * Sends and receives typed messages over a channel that may carry other traffic. Both directions
 * pass through `#check`, which parses the payload with the schema of its type and returns the
 * parsed copy along with its nonsensitive part. Sending picks one of the two by the remote's trust
 * level; receiving first matches origin, channel and type, then hands over the parsed copy. Each
 * subscription adds its own listener and does its own checks.
 */
import type { z } from 'zod'
import type { CommsLogger } from './createConsoleLogger'
import type { CommsMetrics } from './fallbacks'
import { nonsensitiveFields } from './nonsensitive'
import type { TargetContext } from './targetContextFromWindow'

export const TRUST_LEVELS = { TRUSTED: 'trusted', UNTRUSTED: 'untrusted' } as const

type TrustLevel = (typeof TRUST_LEVELS)[keyof typeof TRUST_LEVELS]
type Schemas = Record<string, z.ZodObject>

export type ManagedMessengerOptions<ByType extends Schemas> = {
  /**
   * `origin` serves both ways: it is passed along when posting, and it is the one origin accepted
   * when listening.
   */
  remote: { context: TargetContext; trustLevel: TrustLevel; origin: string }
  self: { context: TargetContext; trustLevel: TrustLevel }
  logger: CommsLogger
  metrics: CommsMetrics
  schemasByType: ByType
  /** The channel id. Both sides must use the same one. */
  communicationId: string
}

type Envelope = { communicationId: string; type: string; payload: unknown }

/**
 * Exchanges schema-validated messages with one other party. Drops invalid messages and messages from other origins, and
 * strips fields that the schema does not list.
 */
export class ManagedMessenger<ByType extends Schemas> {
  readonly #options: ManagedMessengerOptions<ByType>

  constructor(options: ManagedMessengerOptions<ByType>) {
    this.#options = options
  }

  sendMessage<Type extends keyof ByType & string>(type: Type, payload: z.input<ByType[Type]>): void {
    const { communicationId, remote } = this.#options
    const checked = this.#check(type, payload)
    // The caller is not told of a drop; `#check` has already logged and counted it.
    if (!checked) return
    const visible = remote.trustLevel === TRUST_LEVELS.TRUSTED ? checked.payload : checked.nonsensitive
    remote.context.post({ communicationId, type, payload: visible } satisfies Envelope, remote.origin)
  }

  /** Returns an unsubscribe function. */
  onMessageType<Type extends keyof ByType & string>(
    type: Type,
    onMessage: (payload: z.output<ByType[Type]>) => void,
  ): () => void {
    const { communicationId, remote, self } = this.#options
    return self.context.listen(({ data, origin }) => {
      if (origin !== remote.origin || !isEnvelope(data)) return
      // Other channels and types are normal here, so they are skipped without a warning; only a
      // bad payload counts as malformed.
      if (data.communicationId !== communicationId || data.type !== type) return
      const checked = this.#check(type, data.payload)
      if (checked) onMessage(checked.payload as z.output<ByType[Type]>)
    })
  }

  #check(type: string, message: unknown) {
    const { logger, metrics, schemasByType } = this.#options
    const schema = schemasByType[type]
    const result = schema?.safeParse(message)
    // A type without a schema is treated like a payload that fails to parse.
    if (!schema || !result?.success) {
      logger.warn(`Dropped a malformed message of type ${type}`)
      metrics.increment('comms.malformed_message', { type })
      return undefined
    }
    const nonsensitive = nonsensitiveFields(schema, result.data)
    // Only the nonsensitive part is logged, even when the remote is trusted.
    logger.debug(type, nonsensitive)
    return { payload: result.data, nonsensitive }
  }
}

/**
 * Checks that the keys exist, not their types, which the comparisons and the schema settle later.
 * The object and null tests come first because `in` throws on null or a string.
 */
const isEnvelope = (data: unknown): data is Envelope =>
  typeof data === 'object' &&
  data !== null &&
  'communicationId' in data &&
  'type' in data &&
  'payload' in data
