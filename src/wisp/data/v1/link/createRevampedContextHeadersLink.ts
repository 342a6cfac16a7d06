/*
 * Collects the context objects among a composed operation's variables, warns where they disagree,
 * and writes the last one to the request headers. With no context object at all, it emits an error
 * and forwards nothing.
 */
import { ApolloLink } from '@apollo/client'
import { throwError } from 'rxjs'
import type { V1ContextInput } from '../V1Context'
import { writeContext } from './createContextHeadersLink'

/** Like `createContextHeadersLink`, for composed operations, whose parts each have their own context. */
export function createRevampedContextHeadersLink(): ApolloLink {
  return new ApolloLink((operation, forward) => {
    // Matches by suffix, so v1Context itself and a prefixed name such as list_v1Context both
    // count.
    const contexts = Object.entries(operation.variables)
      .filter(([name, value]) => name.endsWith('v1Context') && typeof value === 'object' && value !== null)
      .map(([, value]) => value as V1ContextInput)
    const last = contexts.at(-1)
    if (!last) return throwError(() => new Error('V1 context not found'))
    for (const [what, read] of compared) {
      if (new Set(contexts.map(read)).size <= 1) continue
      // oxlint-disable-next-line no-console -- a developer's mistake that no user can help
      console.warn(`Warning: Multiple ${what} found in variables`)
    }
    writeContext(operation, last)
    return forward(operation)
  })
}

/**
 * Beta headers are compared as JSON because a set tells objects apart by identity, not by content.
 */
const compared: [string, (context: V1ContextInput) => unknown][] = [
  ['account IDs', ({ accountId }) => accountId],
  ['API keys', ({ apiKey }) => apiKey],
  ['beta headers', ({ betaHeaders }) => JSON.stringify(betaHeaders)],
  ['live modes', ({ liveMode }) => liveMode],
]
