import { ApolloLink } from '@apollo/client'
import { v2AnonymousTypes, v2PossibleTypes } from '@contracts/v2Tables.generated'
import type { SchemaConfig } from '@wisp/data'
import { createV2ApolloLink } from './classic/createV2ApolloLink'

/** The gateway for the classic hooks, under the tag that its documents carry. */
export function getV2SchemaConfig(links: ApolloLink[], basePath: string): { graphql: SchemaConfig } {
  return {
    graphql: {
      apolloLink: ApolloLink.from([...links, createV2ApolloLink(basePath)]),
      possibleTypes: v2PossibleTypes,
      anonymousTypes: v2AnonymousTypes,
    },
  }
}
