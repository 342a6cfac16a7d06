import { ApolloLink } from '@apollo/client'
import { type DataConfig, getOperationContext, type SchemaConfig } from '@wisp/data'
import { OperationTypeNode } from 'graphql'
import { useMemo } from 'react'
import { useDebugSettings } from '@/session/access/debugSettings'
import { createIncompatibleAppVersionLink } from '../errors/createIncompatibleAppVersionLink'
import { createSentryErrorLink } from '../errors/createSentryErrorLink'
import { createV2AuthErrorLink } from '../errors/createV2AuthErrorLink'
import { getV2SchemaConfig } from '../gateway/getV2SchemaConfig'
import { unstable_getRevampedV2SchemaConfig } from '../gateway/unstable_getRevampedV2SchemaConfig'
import { useAccountHeaders } from '../http/AccountHeadersProvider'
import type { KelmorFetch } from '../http/KelmorFetch'
import { useKelmorFetch } from '../http/useKelmorFetch'
import { type LatestReauth, useLatestReauth } from '../http/useLatestReauth'
import { createReauthFetch } from './createReauthFetch'
import { getKelmorSchemaConfig, unstable_getKelmorSchemaConfig } from './getKelmorSchemaConfig'

// Keeps the cache when the client is recreated.
const sharedCacheId = Symbol('mobile-app-shared-cache-id')

const gatewayPath = '/graphql'

/**
 * The config that the app passes to `DataProvider`. Not the data library's hook of the same name, which reads it. It
 * stays stable across account, mode and credential changes, because a new config recreates the GraphQL client.
 */
export function useDataConfig(): DataConfig {
  const { testMode } = useDebugSettings()
  const { accountHeaders, accountHeadersRef } = useAccountHeaders()
  const kelmorFetch = useKelmorFetch(testMode, accountHeaders.merchantId, accountHeadersRef, {
    callerOwnsReauth: true,
  })

  const latestReauth = useLatestReauth()
  return useMemo(() => createDataConfig(kelmorFetch, latestReauth), [kelmorFetch, latestReauth])
}

export function createDataConfig(kelmorFetch: KelmorFetch, latestReauth: LatestReauth): DataConfig {
  const incompatibleVersion = createIncompatibleAppVersionLink()
  const authError = createV2AuthErrorLink(latestReauth)
  const crashReport = createSentryErrorLink()
  // A native dialog or a card reader may have led to it, which report no touch. What changes nothing is the app's own.
  const change = new ApolloLink((operation, forward) => {
    const isChange = operation.operationType === OperationTypeNode.MUTATION
    if (isChange && !getOperationContext(operation).changesNothing) latestReauth.current.noteUserAction(true)
    return forward(operation)
  })

  const behind = (links: ApolloLink[], schema: SchemaConfig): SchemaConfig => ({
    ...schema,
    apolloLink: ApolloLink.from([...links, schema.apolloLink]),
  })
  const asV1 = (schema: SchemaConfig) => behind([change, incompatibleVersion, crashReport], schema)
  const asV2 = (schema: SchemaConfig) => behind([change, incompatibleVersion, authError, crashReport], schema)

  return {
    observability: { expectedApiErrors: [], mutedApiErrors: [] },
    fetch: createReauthFetch(kelmorFetch, latestReauth),
    graphql: {
      sharedCacheId,
      schemas: {
        gql: asV1(getKelmorSchemaConfig([]).gql),
        graphql: asV2(getV2SchemaConfig([], gatewayPath).graphql),
      },
    },
    unstable_wisp_data_revamp: {
      graphql: {
        sharedCacheId,
        schemas: [
          asV1(unstable_getKelmorSchemaConfig([])),
          asV2(unstable_getRevampedV2SchemaConfig([], gatewayPath)),
        ],
        staleTime: 30_000,
      },
      observability: { expectedErrors: [] },
    },
  }
}
