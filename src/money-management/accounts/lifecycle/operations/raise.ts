/** As a mutation's `onError`, makes the call reject instead of resolving with its error. */
export function raise(error: Error): never {
  throw error
}
