import type { ApolloLink } from '@apollo/client'
import { hasSecretVariables } from '@/observability/comms/dataObservabilityEvents'
import { getOperationContext } from '../operationContext'
import { getRequestSourceInformation } from '../requestSource'

/** An operation's variables as JSON for debugging. Omits secrets, and returns "{}" for a private operation. */
export function describeVariables(operation: ApolloLink.Operation, missing?: string): string {
  if (getOperationContext(operation).isPrivate || hasSecretVariables(operation.operationName)) return '{}'
  return JSON.stringify(operation.variables, (name, value: unknown) => {
    if (name === 'apiKey' || name === 'challengeSecret') return undefined
    return value === undefined ? missing : value
  })
}

/** The service, project and component that run an operation, and its name. */
export function getOperationInformation(operation: ApolloLink.Operation) {
  const { service, component, queryProject } = getOperationContext(operation)
  return getRequestSourceInformation({
    service,
    component,
    project: queryProject,
    operation: operation.operationName,
  })
}

/** Strips the query string and fragment from a URL for reports, since they may contain secrets. */
export const withoutQuery = (url: string) => url.replace(/[?#].*$/s, '')
