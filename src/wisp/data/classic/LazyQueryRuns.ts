/*
 * Runs an Apollo query on demand and publishes its state through `getState` and `subscribe`. Each
 * `run` becomes the latest, starts its own watcher and returns a promise that the first finished
 * result settles. Older runs still settle their promises but no longer touch the state. After
 * settling, a watcher is kept only for the latest run and while someone listens, so that cache
 * updates still reach the state.
 */
import {
  type ApolloClient,
  NetworkStatus,
  type ObservableQuery,
  type TypedDocumentNode,
} from '@apollo/client'
import { isEqualByValue } from '@/utils/isEqualByValue'
import { DataResetError } from '../client/dataErrors'
import { toApolloError } from '../errors'
import type { OperationOutcome, QueryResult } from './operationTypes'
import { toOutcome } from './outcomes'

type ClientVariables = Record<string, unknown>
export type LazyState<Data, Variables> = Pick<
  QueryResult<Data, Variables>,
  'data' | 'previousData' | 'loading' | 'error' | 'networkStatus' | 'called' | 'variables'
>
type WatchOptions = Omit<ApolloClient.WatchQueryOptions<unknown, ClientVariables>, 'query' | 'variables'>
type Run<Data> = { query: ObservableQuery<Data, ClientVariables>; isSettled: boolean; stop: () => void }

/**
 * The runs of one lazy query. Each has a watcher of its own, so that a new run never aborts the one before; the
 * state follows the latest.
 */
export class LazyQueryRuns<Data, Variables extends ClientVariables> {
  private state: LazyState<Data, Variables> = {
    data: undefined,
    previousData: undefined,
    loading: false,
    error: undefined,
    networkStatus: NetworkStatus.ready,
    called: false,
    variables: undefined,
  }
  private latest?: Run<Data>
  private readonly listeners = new Set<() => void>()

  readonly getState = () => this.state

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => {
      this.listeners.delete(listener)
      // An unsettled run is left alone, since its promise still needs a result; it stops itself
      // once it has one.
      if (this.listeners.size === 0 && this.latest?.isSettled) this.latest.stop()
    }
  }

  run(
    client: ApolloClient,
    document: TypedDocumentNode<Data, Variables>,
    variables: Variables,
    options: WatchOptions,
  ): Promise<OperationOutcome<Data>> {
    const query = client.watchQuery<Data, ClientVariables>({
      ...options,
      query: document as TypedDocumentNode<Data, ClientVariables>,
      variables,
    } as ApolloClient.WatchQueryOptions<Data, ClientVariables>)
    return new Promise((resolve, reject) => {
      // `stop` does nothing until `subscribe` has returned, as a result may already arrive during
      // that call.
      const run: Run<Data> = { query, isSettled: false, stop: () => {} }
      const before = this.latest
      this.latest = run
      if (before?.isSettled) before.stop()
      // Comes before `subscribe`, or the loading state could overwrite a result that is delivered
      // at once.
      this.begin(variables)
      const subscription = query.subscribe((result) => {
        if (this.latest === run) this.show(result, variables)
        // Later results update the state above, but the promise is settled just once.
        if (result.loading || run.isSettled) return
        run.isSettled = true
        // A cache reset is not a result: reject, so that the caller can run the query again.
        if (result.error instanceof DataResetError) reject(result.error)
        else resolve(toOutcome(result as { data?: Data; error?: unknown }))
        if (this.latest !== run || this.listeners.size === 0) run.stop()
      })
      run.stop = () => subscription.unsubscribe()
      // Covers a run that settled during `subscribe`, when `stop` was still empty.
      if (run.isSettled && (this.latest !== run || this.listeners.size === 0)) run.stop()
    })
  }

  /** The watched query of the latest run. */
  get query() {
    return this.latest?.query
  }

  private begin(variables: Variables) {
    const { data, previousData } = this.state
    const isSame = isEqualByValue(variables, this.state.variables)
    // With data A for `{ id: 1 }`, a run for `{ id: 2 }` clears `data` and moves A to
    // `previousData`. A run for `{ id: 3 }` before any answer finds `data` undefined and keeps A.
    // Equal variables leave both in place while loading.
    this.set({
      data: isSame ? data : undefined,
      previousData: isSame ? previousData : (data ?? previousData),
      loading: true,
      error: undefined,
      networkStatus: NetworkStatus.loading,
      called: true,
      variables,
    })
  }

  private show(result: ObservableQuery.Result<Data>, variables: Variables) {
    const { loading, networkStatus } = result
    // A loading result without data keeps what is shown; a finished one without data clears it.
    const data = (result.data ?? (loading ? this.state.data : undefined)) as Data | undefined
    const error = result.error && toApolloError(result.error)
    this.set({ ...this.state, data, loading, error, networkStatus, variables })
  }

  private set(state: LazyState<Data, Variables>) {
    // An equal state keeps the old object and calls no listener, so repeated results cause no
    // renders.
    if (isEqualByValue(state, this.state)) return
    this.state = state
    for (const listener of this.listeners) listener()
  }
}
