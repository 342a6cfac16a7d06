import { canonicalStringify } from '@apollo/client/utilities'
import { randomUUID } from 'expo-crypto'

/**
 * The key by which the server knows a repeated submission, so that it takes effect once. It stays while the same is
 * tried again, whatever failed, and renews with a success or with other content. Keep one outside the component when
 * a submission must survive its screen.
 */
export class IdempotencyKey {
  private key = randomUUID()
  private content?: string

  /** The key for a call with these variables. */
  take(variables: Record<string, unknown>): string {
    const { idempotencyKey: _, ...others } = variables
    const content = canonicalStringify(others)
    if (this.content !== undefined && this.content !== content) this.key = randomUUID()
    this.content = content
    return this.key
  }

  /** A success renews the key that it was sent with, not one that came after. */
  succeeded(key: string): void {
    if (key === this.key) this.reset()
  }

  readonly reset = (): void => {
    this.key = randomUUID()
    this.content = undefined
  }
}
