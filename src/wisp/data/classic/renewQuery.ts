import type { ApolloClient, ErrorPolicy, TypedDocumentNode } from '@apollo/client'
import { getChangeCount, hasJustChanged, readUntilCurrent } from '../client/links/changes'
import type { ApolloError } from '../errors'
import type { OperationContext } from '../operationContext'
import type { LaterPage, MergeRenewed } from './operationTypes'
import { currentLists, recentRequests } from './recentRequests'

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
  isLoadingMore: () => boolean
  mergeRenewed: MergeRenewed<Data> | undefined
}

const hasAllRoots = (data: unknown) => {
  const roots = Object.values(data ?? {})
  return roots.length > 0 && !roots.includes(null)
}

/**
 * Writes the response to the cache, from which the mounted queries take it. After a change or five minutes away, the
 * later pages of a list follow one by one, as long as `isWanted`.
 */
export async function renewQuery<Data>(renewed: RenewedQuery<Data>, isWanted: () => boolean): Promise<void> {
  const { client, query, variables } = renewed
  let next = await renewPage(renewed)
  if (currentLists.has(client.cache, query, variables)) next = undefined
  const changeCount = getChangeCount()
  const mayLag = hasJustChanged()
  let sent: LaterPage | undefined
  while (next && next !== sent && isWanted()) {
    sent = next
    next = await renewPage(renewed, sent)
  }
  // The rest is still old, so the list must be renewed when it opens again, however soon.
  if (next) recentRequests.forget(client.cache, query, variables)
  else if (!mayLag && changeCount === getChangeCount()) currentLists.mark(client.cache, query, variables)
}

/** Resolves to the page that comes next: to the same one if it has not been renewed, as after a reset of the caches. */
async function renewPage<Data>(
  renewed: RenewedQuery<Data>,
  page?: LaterPage,
): Promise<LaterPage | undefined> {
  const { client, query, variables, context, errorPolicy, mergeRenewed, error } = renewed
  let next = page
  await readUntilCurrent(async (isOvertaken) => {
    if (!page) recentRequests.mark(client.cache, query, variables)
    // "no-cache": the client would write the response to the cache even when a change has made it stale meanwhile.
    const { data, error: failure } = await client.query<unknown, Variables>({
      query,
      variables: { ...variables, ...page?.variables },
      context: { ...context },
      fetchPolicy: 'no-cache',
      ...(errorPolicy && { errorPolicy }),
    })
    // With the error policy "all", a part of the response may have failed. The rest counts.
    if (failure && !hasAllRoots(data)) throw failure
    if (!data || isOvertaken()) return
    const fresh = data as Data
    const previous = mergeRenewed && client.readQuery<Data, Variables>({ query, variables })
    if (page && !previous) return
    const merged = previous
      ? mergeRenewed(previous as Data, fresh, page, renewed.isLoadingMore())
      : { data: fresh }
    next = merged.next
    client.writeQuery({
      query: query as TypedDocumentNode<unknown, Variables>,
      variables,
      data: merged.data,
    })
    // The client reports nothing when the data is unchanged, and would keep the error.
    if (error && !page) renewed.readAgain()
  })
  return next
}
