import { ApolloClient } from '@apollo/client'
import { getDataResets } from './dataResets'
import { LateAnswer } from './LateAnswer'

/** The GraphQL client. Its `clearStore` resets all of the library's caches. */
export class DataClient extends ApolloClient {
  constructor(options: ApolloClient.Options) {
    super(options)
    const { mutate } = this
    this.mutate = (async (change: ApolloClient.MutateOptions) => {
      try {
        const result = await mutate(change)
        return result.error instanceof LateAnswer ? result.error.read() : result
      } catch (error) {
        if (error instanceof LateAnswer) return error.read()
        throw error
      }
    }) as ApolloClient['mutate']
  }

  /** Empties the caches. Mounted screens keep their current data until their account or mode changes. */
  override async clearStore(): Promise<unknown[]> {
    const done = this.cache.reset({ discardWatches: true })
    getDataResets(this.cache).reset()
    await done
    return []
  }
}
