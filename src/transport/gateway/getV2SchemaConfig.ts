import { ApolloLink } from '@apollo/client'
import { v2AnonymousTypes, v2PossibleTypes } from '@contracts/v2Tables.generated'
import type { SchemaConfig } from '@wisp/data'
import { createV2ApolloLink } from './classic/createV2ApolloLink'

/** The gateway's schema config for the classic hooks, keyed by the tag of its documents (`graphql`). */
export function getV2SchemaConfig(links: ApolloLink[], basePath: string): { graphql: SchemaConfig } {
  return {
    graphql: {
      apolloLink: ApolloLink.from([...links, createV2ApolloLink(basePath)]),
      possibleTypes: v2PossibleTypes,
      anonymousTypes: v2AnonymousTypes,
    },
  }
}
