import { ApolloLink } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { getOperationContext } from '../../operationContext'
import { getRootFields } from '../../readDocument'
import { ALLOWLISTED_V1_PERMISSION_CHECKS } from '../allowlistedV1PermissionChecks'

/**
 * Reports an operation whose token was narrowed to something else: a mistake of its caller. The operation goes on,
 * since the backend decides, and a token's own permissions are loaded with a token that has none yet.
 */
export function createRuntimePermissionsCheckLink(): ApolloLink {
  const reported = new Set<string>()
  return new ApolloLink((operation, forward) => {
    const { token, queryTag, observabilityFns, component } = getOperationContext(operation)
    const allowed = token?.narrowedTo
    if (allowed) {
      const kind = operation.operationType === OperationTypeNode.MUTATION ? 'Mutation' : 'Query'
      const missing = getRootFields(operation.query)
        .map((field) => `${kind}_${field.name.value}`)
        .filter((name) => !allowed[name] && (queryTag !== 'gql' || ALLOWLISTED_V1_PERMISSION_CHECKS[name]))
        .filter((name) => !reported.has(name))
      for (const name of missing) {
        reported.add(name)
        observabilityFns?.errors.warning('Operation runs with a token that was narrowed to another one', {
          project: 'wisp_core',
          extras: { permission: name, operationName: operation.operationName, component },
        })
      }
    }
    return forward(operation)
  })
}
