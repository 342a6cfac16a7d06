import { hasSecretVariables } from '@/observability/comms/dataObservabilityEvents'
import type { ApolloLink } from '@apollo/client'
import { getOperationContext } from '../operationContext'

/** An operation's variables for a developer's eyes: without keys, and without anything of a private operation. */
export function describeVariables(operation: ApolloLink.Operation, missing?: string): string {
  if (getOperationContext(operation).isPrivate || hasSecretVariables(operation.operationName)) return '{}'
  return JSON.stringify(operation.variables, (name, value: unknown) => {
    if (name === 'apiKey') return undefined
    return value === undefined ? missing : value
  })
}
