/*
 * Builds two client configurations for REST operations from the generated contract tables. Both
 * put the given links in front of a link made from the types, answers and kinds, and both spread
 * the same `types` object into their result. The second also places two split links before the
 * REST link and hands on the top-level fields.
 */
import { ApolloLink } from '@apollo/client'
import {
  v1AnonymousTypes,
  v1Answers,
  v1Kinds,
  v1ListKeys,
  v1TopLevelFields,
  v1Types,
} from '@contracts/v1Tables.generated'
import type { SchemaConfig } from '../client/DataConfig'
import {
  unstable_createOperationTypeSplitLink,
  unstable_createVariableValueSplitLink,
} from '../client/links/splitLinks'
import { getPossibleTypes } from './link/apiTables'
import {
  createV1ApolloLink,
  unstable_createRevampedV1ApolloLink,
  type V1Comparison,
} from './link/createV1ApolloLink'

/**
 * Neither kind has an entry, so no method or path is overridden here.
 */
const noOverrides = { query: {}, mutation: {} }
const types = {
  possibleTypes: getPossibleTypes(v1Types),
  anonymousTypes: v1AnonymousTypes,
  listKeys: v1ListKeys,
}

/** The client's schema config for the REST API. `links` run before the REST link. */
export function getV1SchemaConfig(links: ApolloLink[], comparison?: V1Comparison): { gql: SchemaConfig } {
  const link = createV1ApolloLink(v1Types, v1Answers, v1Kinds, noOverrides, comparison)
  return { gql: { apolloLink: ApolloLink.from([...links, link]), ...types } }
}

/** Like `getV1SchemaConfig`, for the Suspense hooks, whose operations may be composed of several. */
export function unstable_getV1SchemaConfig(links: ApolloLink[]): SchemaConfig {
  const link = unstable_createRevampedV1ApolloLink(v1Types, v1Answers, v1Kinds, noOverrides)
  // Both split links receive the same `link` instance, so a change to that link affects both.
  const split = unstable_createOperationTypeSplitLink(
    link,
    unstable_createVariableValueSplitLink(link, 'v1Context', v1TopLevelFields.queries),
  )
  return { apolloLink: ApolloLink.from([...links, split]), ...types, topLevelFields: v1TopLevelFields }
}
