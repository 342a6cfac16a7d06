import type { ApolloLink } from '@apollo/client'
import { CombinedGraphQLErrors } from '@apollo/client/errors'

/**
 * A mutation response that arrived after a reset. It is wrapped in an error so that it bypasses the cache; `DataClient`
 * unwraps it for the caller.
 */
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
