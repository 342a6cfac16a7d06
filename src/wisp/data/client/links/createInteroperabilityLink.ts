import { ApolloLink } from '@apollo/client'
import { getOperationContext } from '../../operationContext'

/** Lets a host that embeds these screens execute their operations itself. */
export function createInteroperabilityLink(): ApolloLink {
  return new ApolloLink((operation, forward) => {
    const { interoperabilityLayer } = getOperationContext(operation)
    return interoperabilityLayer ? interoperabilityLayer.link.request(operation, forward) : forward(operation)
  })
}
