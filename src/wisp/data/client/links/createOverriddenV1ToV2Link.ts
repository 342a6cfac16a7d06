import { ApolloLink } from '@apollo/client'
import { throwError } from 'rxjs'
import { getOperationContext } from '../../operationContext'
import type { GraphQlConfig } from '../DataConfig'

/** The end of the client's chain: hands each operation to the schema that its tag names. */
export function createOverriddenV1ToV2Link({ schemas }: GraphQlConfig): ApolloLink {
  return new ApolloLink((operation, forward) => {
    const tag = getOperationContext(operation).queryTag ?? '<none>'
    const schema = schemas[tag]
    if (schema) return schema.apolloLink.request(operation, forward)
    return throwError(() => new Error(`No schema "${tag}" for ${operation.operationName}`))
  })
}
