/*
 * Builds the request source record from an operation's context, in which a service, project or
 * component that the context lacks becomes "<unknown>".
 */
import type { ApolloLink } from '@apollo/client'
import { getOperationContext } from '../operationContext'
import { getRequestSourceInformation } from '../requestSource'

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
