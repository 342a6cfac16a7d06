/*
 * Turns the `v2Context` variable of each operation into gateway headers before forwarding it. The
 * schema version is read once, when the link is created.
 */
import { ApolloLink } from '@apollo/client'
import { getSchemaVersion, type RequestContext } from '../contextHeaders'
import { putGatewayHeaders } from '../putGatewayHeaders'

export function createHttpHeadersLink(): ApolloLink {
  const schemaVersion = getSchemaVersion()
  return new ApolloLink((operation, forward) => {
    const { apiKey, id, liveMode } = (operation.variables['v2Context'] || {}) as RequestContext
    putGatewayHeaders(operation, { apiKey, id, liveMode }, schemaVersion)
    return forward(operation)
  })
}
