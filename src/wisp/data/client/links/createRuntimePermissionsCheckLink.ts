import { ApolloLink } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { getOperationContext } from '../../operationContext'
import { getRootFields } from '../../readDocument'
import { ALLOWLISTED_V1_PERMISSION_CHECKS } from '../allowlistedV1PermissionChecks'

/**
 * Warns when an operation runs with a token that was narrowed to a different operation, which is a caller's bug. The
 * operation still runs: the backend decides, and permissions are loaded with a token that has none yet.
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
