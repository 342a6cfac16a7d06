/*
 * Composes the revamped gateway chain: telemetry, then headers, then the sending link. The headers
 * must be set before the terminating link, which comes last because it forwards nothing.
 */
import { ApolloLink } from '@apollo/client'
import { createHandle4xxErrorsLink } from '../createHandle4xxErrorsLink'
import { createTerminatingLink } from '../createTerminatingLink'
import { createV2LtmTelemetryLink } from '../createV2LtmTelemetryLink'
import { createHttpHeadersLink } from './createHttpHeadersLink'

export function createV2ApolloLink(basePath: string): ApolloLink {
  return ApolloLink.from([
    createV2LtmTelemetryLink(),
    createHttpHeadersLink(),
    createTerminatingLink(createHandle4xxErrorsLink, basePath),
  ])
}
