/*
 * Picks the schema link that executes an operation. An operation whose context lists several
 * schemas is divided by root field; any other goes to the one schema registered under its query
 * tag. A missing schema surfaces as an error on the observable instead of a throw, so it reaches
 * callers like any other failed request.
 */
import { ApolloLink, type Observable } from '@apollo/client'
import { type FieldNode, OperationTypeNode } from 'graphql'
import { throwError } from 'rxjs'
import { getOperationContext } from '../../operationContext'
import { getRootFields, isIncluded } from '../../readDocument'
import type { GraphQlConfig, SchemaConfig } from '../DataConfig'
import { requestParts } from './splitLinks'

/** The terminating link: routes each operation to the schema named by its tag. */
export function createOverriddenV1ToV2Link({ schemas }: GraphQlConfig): ApolloLink {
  return new ApolloLink((operation, forward) => {
    const { schemas: joined, queryTag = '<none>' } = getOperationContext(operation)
    if (joined) return requestSchemas(operation, forward, joined)
    const schema = schemas[queryTag]
    if (schema) return schema.apolloLink.request(operation, forward)
    return throwError(() => new Error(`No schema "${queryTag}" for ${operation.operationName}`))
  })
}

/** A composed operation may span several schemas: each gets the root fields that it defines. */
function requestSchemas(
  operation: ApolloLink.Operation,
  forward: ApolloLink.ForwardFunction,
  schemas: readonly SchemaConfig[],
): Observable<ApolloLink.Result> {
  const kind = operation.operationType === OperationTypeNode.MUTATION ? 'mutations' : 'queries'
  const all = getRootFields(operation.query)
  // Fields that the variables exclude are dropped first, so they need no schema and cause no
  // request.
  const wanted = all.filter((field) => isIncluded(field, operation.variables))
  const parts = new Map<SchemaConfig, FieldNode[]>()
  for (const field of wanted) {
    const name = field.name.value
    // If two schemas define the same field, the earlier one in the list gets it.
    const schema = schemas.find(({ topLevelFields }) => topLevelFields?.[kind]?.includes(name))
    if (!schema) return throwError(() => new Error(`No schema has "${name}" of ${operation.operationName}`))
    parts.set(schema, [...(parts.get(schema) ?? []), field])
  }
  const [first] = parts.keys()
  // The original operation can go out whole only if one schema covers every root field. If an
  // excluded field was dropped, the schema might not define it, so the operation is rebuilt from
  // the wanted fields. With no wanted fields, `first` is undefined and the list of parts is empty.
  if (first && parts.size === 1 && wanted.length === all.length)
    return first.apolloLink.request(operation, forward)
  return requestParts(
    operation,
    forward,
    [...parts].map(([{ apolloLink }, fields]) => ({ link: apolloLink, fields })),
  )
}
