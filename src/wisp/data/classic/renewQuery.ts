import type { ApolloClient, ErrorPolicy, TypedDocumentNode } from '@apollo/client'
import { readUntilCurrent } from '../client/links/changes'
import type { ApolloError } from '../errors'
import type { OperationContext } from '../operationContext'
import { markSent } from './recentRequests'

type Variables = Record<string, unknown>

export type RenewedQuery<Data> = {
  client: ApolloClient
  query: TypedDocumentNode<Data, Variables>
  variables: Variables
  context: OperationContext
  errorPolicy: ErrorPolicy | undefined
  error: ApolloError | undefined
  /** Takes the result from the cache, without the error of an earlier request. */
  readAgain: () => void
  mergeRenewed: ((previous: Data, fresh: Data) => Data) | undefined
}

const hasAllRoots = (data: unknown) => {
  const roots = Object.values(data ?? {})
  return roots.length > 0 && !roots.includes(null)
}

/** Writes the response to the cache, from which the mounted queries take it. */
export const renewQuery = <Data>({
  client,
  query,
  variables,
  context,
  errorPolicy,
  mergeRenewed,
  error,
  readAgain,
}: RenewedQuery<Data>): Promise<void> =>
  readUntilCurrent(async (isOvertaken) => {
    markSent(client.cache, query, variables)
    // "no-cache": the client would write the response to the cache even when a change has made it stale meanwhile.
    const { data, error: failure } = await client.query<unknown, Variables>({
      query,
      variables,
      context: { ...context },
      fetchPolicy: 'no-cache',
      ...(errorPolicy && { errorPolicy }),
    })
    // With the error policy "all", a part of the response may have failed. The rest counts.
    if (failure && !hasAllRoots(data)) throw failure
    if (!data || isOvertaken()) return
    const fresh = data as Data
    const previous = mergeRenewed && client.readQuery<Data, Variables>({ query, variables })
    client.writeQuery({
      query: query as TypedDocumentNode<unknown, Variables>,
      variables,
      data: previous ? mergeRenewed(previous as Data, fresh) : fresh,
    })
    // The client reports nothing when the data is unchanged, and would keep the error.
    if (error) readAgain()
  })
