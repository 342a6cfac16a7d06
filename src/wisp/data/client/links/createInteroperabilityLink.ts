import { ApolloLink } from '@apollo/client'
import { getOperationContext } from '../../operationContext'

/** Where a host that embeds these screens may carry their operations itself. */
export function createInteroperabilityLink(): ApolloLink {
  return new ApolloLink((operation, forward) => {
    const { interoperabilityLayer } = getOperationContext(operation)
    return interoperabilityLayer ? interoperabilityLayer.link.request(operation, forward) : forward(operation)
  })
}
