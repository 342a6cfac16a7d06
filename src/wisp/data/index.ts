export { gql, graphql } from './documents'
export {
  checkPermissions,
  getUnverifiedToken,
  getVerifiedToken,
  isTokenUnionMember,
  type BaseToken,
  type PermissionMap,
} from './client/baseToken'
export { ALLOWLISTED_V1_PERMISSION_CHECKS } from './client/allowlistedV1PermissionChecks'
export type { DataConfig, SchemaConfig } from './client/DataConfig'
export { ApolloError, GraphQlError, unstable_DataNetworkError } from './errors'
export { getGraphQLErrorCode, isExpectedGraphQLError } from './graphQLErrorCode'
export { Headers } from './Headers'
export type { FetchFunction } from './FetchFunction'
export { getOperationContext, type GraphQlErrorRecord, type OperationContext } from './operationContext'
export { useLazyQuery } from './classic/useLazyQuery'
export { useMutation } from './classic/useMutation'
export { useQuery } from './classic/useQuery'
export { useRefetchQueries } from './refetch/useRefetchQueries'
export { DataProvider } from './client/DataProvider'
export {
  unstable_createOperationTypeSplitLink,
  unstable_createVariableValueSplitLink,
} from './client/links/splitLinks'
export {
  useImperativeJsonFetch,
  useImperativeTextFetch,
  useJsonFetch,
  useLazyJsonFetch,
  useLazyTextFetch,
  useTextFetch,
} from './fetch/fetchHooks'
export {
  useUNSTABLE_SuspenseJsonFetch,
  useUNSTABLE_SuspenseTextFetch,
} from './revamped/fetch/suspenseFetchHooks'
export { skip, type Skip } from './revamped/skip'
export {
  unstable_buildCompositionFragmentConfig,
  unstable_composeOptions,
  unstable_compositionGql,
} from './revamped/unstable_composition'
export { unstable_CompositionFragmentRunner } from './revamped/unstable_CompositionFragmentRunner'
export { useUNSTABLE_Fragment } from './revamped/useUNSTABLE_Fragment'
export { useUNSTABLE_Mutation } from './revamped/useUNSTABLE_Mutation'
export { useUNSTABLE_Query } from './revamped/useUNSTABLE_Query'
export { useUNSTABLE_InvalidateTopLevelFields } from './revamped/useInvalidateTopLevelFields'
