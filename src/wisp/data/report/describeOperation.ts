import type { ApolloLink } from '@apollo/client'
import { hasSecretVariables } from '@/observability/comms/dataObservabilityEvents'
import { getOperationContext } from '../operationContext'
import { getRequestSourceInformation } from '../requestSource'

/** An operation's variables for a developer's eyes: without keys, and without anything of a private operation. */
export function describeVariables(operation: ApolloLink.Operation, missing?: string): string {
  if (getOperationContext(operation).isPrivate || hasSecretVariables(operation.operationName)) return '{}'
  return JSON.stringify(operation.variables, (name, value: unknown) => {
    if (name === 'apiKey' || name === 'challengeSecret') return undefined
    return value === undefined ? missing : value
  })
}

/** Who runs an operation. */
export function getOperationInformation(operation: ApolloLink.Operation) {
  const { service, component, queryProject } = getOperationContext(operation)
  return getRequestSourceInformation({
    service,
    component,
    project: queryProject,
    operation: operation.operationName,
  })
}

/** An address for reports: what follows "?" or "#" may be anybody's secret. */
export const withoutQuery = (url: string) => url.replace(/[?#].*$/s, '')
