/*
 * Lets components announce which query documents they use, so that a mutation elsewhere can
 * refetch them. Registration hooks add a document in an effect and remove it on cleanup, either to
 * a flat list or under top-level field names. The outermost provider holds both collections in
 * state, and the refetch hooks hand the matching documents to useRefetchQueries. Without a
 * provider the default context does nothing and a warning is reported.
 */
import type { DocumentNode } from '@apollo/client'
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react'
import { useReports } from '@/observability/useReports'
import { useStable } from '@/utils/useStable'
import { useUNSTABLE_InvalidateTopLevelFields } from '../revamped/useInvalidateTopLevelFields'
import { useRefetchQueries } from './useRefetchQueries'

type Fields = readonly string[]
type ByField = ReadonlyMap<string, readonly DocumentNode[]>

type RefetchableQueries = {
  registerQuery: (document: DocumentNode) => void
  unregisterQuery: (document: DocumentNode) => void
  refetchRegisteredQueries: () => Promise<void>
  queries: readonly DocumentNode[]
  registerTopLevelFieldQuery: (fields: Fields, document: DocumentNode) => void
  unregisterTopLevelFieldQuery: (fields: Fields, document: DocumentNode) => void
  refetchTopLevelFieldQueries: (fields: Fields) => Promise<void>
  topLevelFieldQueries: ByField
  initialized: boolean
}

const nothing = () => {}
const settled = () => Promise.resolve()

/**
 * These defaults let a component run outside a provider: registering has no effect and refetching
 * resolves at once. The initialized flag is what tells this value from a real registry.
 */
const RefetchableQueryContext = createContext<RefetchableQueries>({
  registerQuery: nothing,
  unregisterQuery: nothing,
  refetchRegisteredQueries: settled,
  queries: [],
  registerTopLevelFieldQuery: nothing,
  unregisterTopLevelFieldQuery: nothing,
  refetchTopLevelFieldQueries: settled,
  topLevelFieldQueries: new Map(),
  initialized: false,
})
RefetchableQueryContext.displayName = 'RefetchableQueryContext'

/** Tracks the queries registered in its subtree, so that a mutation can refetch them without knowing the screens. */
export function RefetchableQueryContextProvider({ children }: { children?: ReactNode }) {
  // A nested provider passes its children through, so they register with the outermost registry
  // and a mutation outside the inner subtree can still reach them.
  const { initialized } = useContext(RefetchableQueryContext)
  return initialized ? children : <Registry>{children}</Registry>
}

function Registry({ children }: { children?: ReactNode }) {
  const refetchQueries = useRefetchQueries()
  const [documents, setDocuments] = useState<readonly DocumentNode[]>([])
  const [byField, setByField] = useState<ByField>(new Map())
  // These must be stable: the registration effects rerun when they change.
  const registering = useMemo(
    () => ({
      // The updater form keeps these functions free of the current state, so they can stay stable,
      // and lets several registrations in one commit build on each other. If they changed with the
      // state, each registration would trigger the effects that register again, without end.
      registerQuery: (document: DocumentNode) => setDocuments((all) => [...all, document]),
      unregisterQuery: (document: DocumentNode) => setDocuments((all) => withoutOne(all, document)),
      registerTopLevelFieldQuery: (fields: Fields, document: DocumentNode) =>
        setByField((all) => changeFields(all, fields, (list) => [...list, document])),
      unregisterTopLevelFieldQuery: (fields: Fields, document: DocumentNode) =>
        setByField((all) => changeFields(all, fields, (list) => withoutOne(list, document))),
    }),
    [],
  )
  // The refetch functions close over the documents of this render, so they get a new identity
  // whenever a registration changes. One kept from an earlier render refetches the earlier list.
  const value = useMemo((): RefetchableQueries => {
    const queries = [...new Set(documents)]
    return {
      ...registering,
      queries,
      refetchRegisteredQueries: () => refetchQueries(queries),
      topLevelFieldQueries: byField,
      // A document listed under several of the fields is passed on once, and a field without
      // registrations adds nothing.
      refetchTopLevelFieldQueries: (fields) =>
        refetchQueries([...new Set(fields.flatMap((field) => byField.get(field) ?? []))]),
      initialized: true,
    }
  }, [registering, documents, byField, refetchQueries])
  return <RefetchableQueryContext value={value}>{children}</RefetchableQueryContext>
}

/** Removes one occurrence: a document is listed once per component that registered it. */
function withoutOne(documents: readonly DocumentNode[], document: DocumentNode): readonly DocumentNode[] {
  // For a document that isn't listed the index is -1, which matches no position, so the list keeps
  // its contents.
  const index = documents.indexOf(document)
  return documents.filter((_, position) => position !== index)
}

type Change = (documents: readonly DocumentNode[]) => readonly DocumentNode[]

/**
 * Copies the map, since state must not be changed in place, and drops a field once its last
 * document is gone.
 */
function changeFields(all: ByField, fields: Fields, change: Change): ByField {
  const result = new Map(all)
  for (const field of fields) {
    const documents = change(result.get(field) ?? [])
    if (documents.length > 0) result.set(field, documents)
    else result.delete(field)
  }
  return result
}

type Options = { requireContext?: boolean }

function useRefetchableQueryContext({ requireContext = true }: Options = {}): RefetchableQueries {
  const context = useContext(RefetchableQueryContext)
  const { warning } = useReports()
  const isMissing = requireContext && !context.initialized
  // Reported from an effect and not thrown, so a missing provider doesn't break the screen.
  useEffect(() => {
    if (isMissing) warning('RefetchableQueryContext must be used within a RefetchableQueryContextProvider')
  }, [isMissing, warning])
  return context
}

export function useRegisterRefetchableQuery(document: DocumentNode, options?: Options): void {
  const { registerQuery, unregisterQuery } = useRefetchableQueryContext(options)
  // The cleanup holds the document it registered, so a changed document swaps the old one for the
  // new one.
  useEffect(() => {
    registerQuery(document)
    return () => unregisterQuery(document)
  }, [document, registerQuery, unregisterQuery])
}

export const useRefetchRegisteredQueries = (options?: Options) =>
  useRefetchableQueryContext(options).refetchRegisteredQueries

/** The currently registered documents. Pass them to a mutation as `refetchQueries`. */
export const useRefetchableQueries = (options?: Options) => useRefetchableQueryContext(options).queries

export function useRegisterRefetchableTopLevelFieldQuery(
  topLevelFields: Fields,
  document: DocumentNode,
): void {
  // Callers may pass a new array literal on each render. Used directly as a dependency, it would
  // register again after each render, and registering itself causes a render.
  const fields = useStable(topLevelFields)
  const { registerTopLevelFieldQuery, unregisterTopLevelFieldQuery } = useRefetchableQueryContext()
  useEffect(() => {
    registerTopLevelFieldQuery(fields, document)
    return () => unregisterTopLevelFieldQuery(fields, document)
  }, [fields, document, registerTopLevelFieldQuery, unregisterTopLevelFieldQuery])
}

export function useRefetchTopLevelFieldQueries(topLevelFields: Fields): () => Promise<void> {
  const fields = useStable(topLevelFields)
  const invalidate = useUNSTABLE_InvalidateTopLevelFields()
  const { refetchTopLevelFieldQueries } = useRefetchableQueryContext()
  return useCallback(async () => {
    // Invalidation is started first but not awaited: the returned promise follows the refetches
    // alone.
    void invalidate(fields)
    await refetchTopLevelFieldQueries(fields)
  }, [fields, invalidate, refetchTopLevelFieldQueries])
}
