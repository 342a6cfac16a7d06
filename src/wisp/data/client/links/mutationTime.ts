import { ApolloLink } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { finalize } from 'rxjs'

let lastEnd = Number.NEGATIVE_INFINITY

/** When a mutation last ended, in ms. A failed one counts too: the server may have made the change. */
export const getLastMutationTime = () => lastEnd

export function createMutationTimeLink(): ApolloLink {
  return new ApolloLink((operation, forward) =>
    operation.operationType === OperationTypeNode.MUTATION
      ? forward(operation).pipe(
          finalize(() => {
            lastEnd = Date.now()
          }),
        )
      : forward(operation),
  )
}
