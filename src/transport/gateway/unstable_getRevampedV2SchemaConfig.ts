/*
 * Builds a link in which queries can be split by their context variables before they reach the
 * gateway chain, while the same chain also serves operations unsplit.
 */
import { ApolloLink } from '@apollo/client'
import { v2AnonymousTypes, v2PossibleTypes, v2TopLevelFields } from '@contracts/v2Tables.generated'
import {
  type SchemaConfig,
  unstable_createOperationTypeSplitLink,
  unstable_createVariableValueSplitLink,
} from '@wisp/data'
import { createV2ApolloLink } from './revamped/createV2ApolloLink'
import { V2_CONTEXT_VARIABLE_SUFFIX } from './revamped/V2_CONTEXT_VARIABLE_SUFFIX'

/** The gateway's schema config for the Suspense hooks, whose queries may span several scopes. */
export function unstable_getRevampedV2SchemaConfig(links: ApolloLink[], basePath: string): SchemaConfig {
  const chain = createV2ApolloLink(basePath)
  const queries = unstable_createVariableValueSplitLink(
    chain,
    V2_CONTEXT_VARIABLE_SUFFIX,
    v2TopLevelFields.queries,
  )
  // The given links come before the split, so they see each operation whole, not its parts.
  return {
    apolloLink: ApolloLink.from([...links, unstable_createOperationTypeSplitLink(chain, queries)]),
    possibleTypes: v2PossibleTypes,
    anonymousTypes: v2AnonymousTypes,
    topLevelFields: v2TopLevelFields,
  }
}
