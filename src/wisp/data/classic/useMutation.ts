/*
 * Sends a mutation on demand and mirrors its progress in the component's state. `mutate` lays the
 * options of the call over the latest ones of the hook and passes them to `run`, which turns a
 * thrown error, a returned error and a missing answer alike into an outcome with `error`. The
 * outcome then goes to the state, to a callback and to the caller, in that order. Overlapping
 * calls share one counter, so only the newest writes state.
 */
import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useContext, useMemo, useRef, useState } from 'react'
import { useLatest } from '@/utils/useLatest'
import { ApolloError, NO_ANSWER, toApolloError } from '../errors'
import type { OperationContext } from '../operationContext'
import { hasAnswer, isPrivateDocument } from '../readDocument'
import { refetchQueries } from '../refetch/refetchQueries'
import type { ResultStore } from '../revamped/client/ResultStore'
import { DataRevampContext } from '../revamped/DataRevampContext'
import type { Mutate, MutationOptions, MutationOutcome, MutationState } from './operationTypes'
import { useGetApolloContext } from './useGetApolloContext'
import { withIdempotencyKey } from './withIdempotencyKey'

const noOptions = {}
const idle = { data: undefined, error: undefined, loading: false, called: false }

type ClientVariables = Record<string, unknown>

/** Runs a mutation. On failure the promise resolves with `error` instead of rejecting. */
export function useMutation<Data, Variables extends ClientVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: MutationOptions<Data, Variables> = noOptions,
): [Mutate<Data, Variables>, MutationState<Data>] {
  const client = useApolloClient()
  const context = useGetApolloContext(options)
  const [state, setState] = useState<Omit<MutationState<Data>, 'reset'>>(idle)
  const latestCall = useRef(0)
  const resultStore = useContext(DataRevampContext)?.client.resultStore
  const latest = useLatest({ client, context, document, options, resultStore })

  // These keep their identity: screens run them from effects.
  const actions = useMemo(() => {
    const mutate: Mutate<Data, Variables> = async (call) => {
      const now = latest.current
      const own = { ...now.options, ...call }
      // The spread above also copies an explicit undefined from the call, which would lose the
      // hook's list. An empty array is kept, so a call can turn the refetches off.
      own.refetchQueries ??= now.options.refetchQueries
      const variables = { ...now.options.variables, ...call?.variables }
      const number = ++latestCall.current
      const isLatest = () => number === latestCall.current
      setState({ ...idle, loading: true, called: true })
      const outcome = await run(now, own, variables)
      // If call 1 finishes after call 2 has started, 1 is no longer the latest number and the
      // state stays with call 2. Call 1 still runs its callback and resolves with its own outcome.
      if (isLatest()) setState({ data: outcome.data, error: outcome.error, loading: false, called: true })
      // Comes after the state update: a callback that throws makes the promise reject, but
      // `loading` is already false by then.
      if (outcome.error) own.onError?.(outcome.error)
      else own.onCompleted?.(outcome.data)
      return outcome
    }
    const reset = () => {
      // Makes a call still in flight outdated, so its outcome cannot overwrite the idle state. The
      // request itself goes on.
      latestCall.current++
      setState(idle)
    }
    return { mutate, reset }
  }, [latest])
  return useMemo(() => [actions.mutate, { ...state, reset: actions.reset }], [actions, state])
}

type Hook<Data, Variables> = {
  client: ApolloClient
  context: OperationContext
  document: TypedDocumentNode<Data, Variables>
  resultStore: ResultStore | undefined
}

async function run<Data, Variables extends ClientVariables>(
  { client, context, document, resultStore }: Hook<Data, Variables>,
  options: MutationOptions<Data, Variables>,
  variables: ClientVariables,
): Promise<MutationOutcome<Data>> {
  const { optimisticResponse, update, errorPolicy } = options
  try {
    const result = await client.mutate<Data, ClientVariables>({
      mutation: document as TypedDocumentNode<Data, ClientVariables>,
      ...withIdempotencyKey(document, variables, context),
      fetchPolicy: isPrivateDocument(document) ? 'no-cache' : options.fetchPolicy,
      errorPolicy,
      update: update as never,
      ...(optimisticResponse && { optimisticResponse: optimisticResponse as never }),
    })
    const data = result.data as Data | undefined
    // With the error policy `all` the client can return data beside an error, and the outcome
    // keeps both.
    if (result.error) return failed(data, toApolloError(result.error))
    if (!data || !hasAnswer(document, data)) return failed(data, new ApolloError({ errorMessage: NO_ANSWER }))
    // Not the client's own refetchQueries: it would run skipped queries too, and fail the mutation if a refetch fails.
    const reload = refetchQueries({ client, resultStore }, options.refetchQueries ?? [], context)
    // Otherwise the refetches run on in the background while the mutation resolves.
    if (options.awaitRefetchQueries) await reload
    return { data }
  } catch (error) {
    return failed<Data>(undefined, toApolloError(error))
  }
}

function failed<Data>(data: Data | undefined, error: ApolloError): MutationOutcome<Data> {
  return { data, error, errors: error }
}
