import type { ApolloLink } from '@apollo/client'
import { CombinedGraphQLErrors } from '@apollo/client/errors'

/** A change's answer that came after a reset. As an error it passes the cache by; the client turns it back. */
export class LateAnswer extends Error {
  override readonly name = 'LateAnswer'

  constructor(readonly result: ApolloLink.Result) {
    super('The answer came after the caches were emptied')
  }

  read(): { data: unknown; error?: CombinedGraphQLErrors } {
    const { data, errors } = this.result as { data?: unknown; errors?: readonly unknown[] }
    return errors?.length ? { data, error: new CombinedGraphQLErrors(this.result as never) } : { data }
  }
}
