/*
 * Copies the V1 context from an operation's variables into its request headers, then forwards it.
 * An operation without a context counts as having an empty one.
 */
import { ApolloLink } from '@apollo/client'
import { Headers } from '../../Headers'
import { getOperationContext } from '../../operationContext'
import { addContextHeaders } from '../addContextHeaders'
import type { V1ContextInput } from '../V1Context'

/** Adds the operation's V1 context to its request headers. */
export function createContextHeadersLink(): ApolloLink {
  return new ApolloLink((operation, forward) => {
    writeContext(operation, (operation.variables.v1Context ?? {}) as V1ContextInput)
    return forward(operation)
  })
}

export function writeContext(operation: ApolloLink.Operation, context: V1ContextInput): void {
  // Starts from the headers already in the operation's context, since setContext below replaces
  // the whole headers value.
  const headers = new Headers(getOperationContext(operation).headers)
  addContextHeaders(headers, context)
  operation.setContext({ headers: headers.getFetchHeaders() })
}
