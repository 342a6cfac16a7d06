/*
 * Assembles the classic gateway chain. Operations pass the links from top to bottom and results
 * return in reverse, so the headers must be set before the terminating link, which forwards
 * nothing.
 */
import { ApolloLink } from '@apollo/client'
import { createExtensionsLink } from '../createExtensionsLink'
import { createHttpLinkWrapper } from '../createHttpLinkWrapper'
import { createTerminatingLink } from '../createTerminatingLink'
import { createV2LtmTelemetryLink } from '../createV2LtmTelemetryLink'
import { createHttpHeadersLink } from './createHttpHeadersLink'

export function createV2ApolloLink(basePath: string): ApolloLink {
  return ApolloLink.from([
    createV2LtmTelemetryLink(),
    createExtensionsLink(),
    createHttpHeadersLink(),
    createTerminatingLink(createHttpLinkWrapper, basePath),
  ])
}
