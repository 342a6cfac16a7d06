import type { DocumentNode } from '@apollo/client'
import type { RootQueryParams } from '../rootQuery/rootQueryTypes'
import type { ApolloLinkExecutor } from './ApolloLinkExecutor'
import { ObservableFragment } from './ObservableFragment'
import { ObservableQuery, type Tracks } from './ObservableQuery'
import type { ResultStore } from './ResultStore'
import type { StoredResult } from './StoredResult'

type Variables = Record<string, unknown> | undefined
type Read = { document: DocumentNode; variables: Variables }

type RootQuery = {
  params: RootQueryParams
  refetchFragments: (fragments: readonly ObservableFragment[]) => void
}

/** Gives readers of the same operation a shared observable, and maps each fragment to its root query. */
export class ObservableStore {
  private readonly queries = new WeakMap<StoredResult, ObservableQuery>()
  private readonly fragments = new WeakMap<StoredResult, ObservableFragment>()
  /** By composition key. Separate from `rootQueries` because readers render before their root query is mounted. */
  private readonly rootQueryParams = new Map<string, RootQueryParams>()
  private readonly rootQueries = new Set<RootQuery>()

  constructor(
    private readonly resultStore: ResultStore,
    private readonly executor: ApolloLinkExecutor,
    private readonly staleTime: number,
  ) {}

  createObservableQuery({ document, variables, ...tracks }: Read & Tracks): ObservableQuery {
    const stored = this.resultStore.get(document, variables)
    const known = this.queries.get(stored)
    if (known) return known
    const query = new ObservableQuery(stored, this.executor, tracks, this.staleTime)
    this.queries.set(stored, query)
    return query
  }

  getFragment(document: DocumentNode, variables: Variables): ObservableFragment {
    const stored = this.resultStore.get(document, variables)
    const fragment = this.fragments.get(stored) ?? new ObservableFragment(stored)
    this.fragments.set(stored, fragment)
    return fragment
  }

  /** Undefined if no root query includes the fragment with these variables. */
  getObservableFragment({ document, variables }: Read): ObservableFragment | undefined {
    const fragment = this.getFragment(document, variables)
    return [...this.rootQueryParams.values()].some((params) => has(params, fragment)) ? fragment : undefined
  }

  setRootQueryParams(params: RootQueryParams): void {
    this.rootQueryParams.set(params.compositionKey, params)
  }

  /** Registers a mounted root query, so that its fragments can refetch through it. Returns an unregister function. */
  registerRootQuery(rootQuery: RootQuery): () => void {
    this.setRootQueryParams(rootQuery.params)
    this.rootQueries.add(rootQuery)
    return () => {
      this.rootQueries.delete(rootQuery)
      const { compositionKey } = rootQuery.params
      const isShared = [...this.rootQueries].some(({ params }) => params.compositionKey === compositionKey)
      if (!isShared) this.rootQueryParams.delete(compositionKey)
    }
  }

  /** Returns false if no mounted root query includes the fragment; the caller must then fetch it on its own. */
  refetchSingleFragment({ document, variables }: Read): boolean {
    const fragment = this.getFragment(document, variables)
    const able = [...this.rootQueries].filter(({ params }) => has(params, fragment))
    const last = able.find(({ params }) => params.compositionKey === fragment.lastFetchedBy)
    const rootQuery = last ?? able[0]
    rootQuery?.refetchFragments([fragment])
    return rootQuery !== undefined
  }
}

const has = ({ dedupedSubQueryGroups }: RootQueryParams, fragment: ObservableFragment) =>
  dedupedSubQueryGroups.some(({ observableFragment }) => observableFragment === fragment)
