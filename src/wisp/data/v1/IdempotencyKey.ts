import { canonicalStringify } from '@apollo/client/utilities'
import { randomUUID } from 'expo-crypto'

/**
 * The key by which the server recognises a repeated request, so that it takes effect once. It stays the same for every
 * retry with the same variables, and is renewed after a success or when the variables change.
 */
export class IdempotencyKey {
  private key = randomUUID()
  private content?: string

  /** The key for a call with these variables. Adding a step-up `challengeSecret` does not change the key. */
  take(variables: Record<string, unknown>): string {
    const { idempotencyKey: _key, challengeSecret: _secret, ...others } = variables
    const content = canonicalStringify(others)
    if (this.content !== undefined && this.content !== content) this.key = randomUUID()
    this.content = content
    return this.key
  }

  /** Renews the key after a success, unless a newer request has already replaced it. */
  succeeded(key: string): void {
    if (key === this.key) this.reset()
  }

  readonly reset = (): void => {
    this.key = randomUUID()
    this.content = undefined
  }
}
