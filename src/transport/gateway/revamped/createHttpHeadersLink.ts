import { ApolloLink } from '@apollo/client'
import { getSchemaVersion, type RequestContext } from '../contextHeaders'
import { putGatewayHeaders } from '../putGatewayHeaders'
import { V2_CONTEXT_VARIABLE_SUFFIX } from './V2_CONTEXT_VARIABLE_SUFFIX'

/** A composed operation has several context variables, all for the same scope, so the first one is used. */
export function createHttpHeadersLink(): ApolloLink {
  const schemaVersion = getSchemaVersion()
  return new ApolloLink((operation, forward) => {
    const context = Object.entries(operation.variables).find(
      ([name, value]) =>
        name.endsWith(V2_CONTEXT_VARIABLE_SUFFIX) && typeof value === 'object' && value !== null,
    )
    const { id, liveMode } = (context?.[1] ?? {}) as RequestContext
    putGatewayHeaders(operation, { id, liveMode }, schemaVersion)
    return forward(operation)
  })
}
