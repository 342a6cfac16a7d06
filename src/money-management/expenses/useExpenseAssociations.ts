/*
 * Looks up the expenses of card authorizations in batches and keeps one state per id. New ids are
 * loaded by an effect, while `revalidate` reloads ids on demand; both go through `load`, which
 * notes the latest batch of each id before it sends anything. That note prevents repeated lookups
 * and also decides whether a response still counts. The result shows the current ids only, and
 * those without a state yet as loading.
 */
import { checkPermissions, isTokenUnionMember } from '@wisp/data'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { useStable } from '@/utils/useStable'
import { useFlag } from '../core/flags'
import useRetrieveExpenseAssociationsByFlowsLazyQuery from './useRetrieveExpenseAssociationsByFlowsLazyQuery'

export type ExpenseAssociationState =
  { status: 'loading' | 'missing' | 'error' } | { status: 'found'; hasReceipts: boolean }

type States = Readonly<Record<string, ExpenseAssociationState>>

/** The most that the server takes in one request. */
const BATCH_SIZE = 100

const loading: ExpenseAssociationState = { status: 'loading' }

const statesOf = (ids: readonly string[], stateOf: (id: string) => ExpenseAssociationState): States =>
  Object.fromEntries(ids.map((id) => [id, stateOf(id)]))

/**
 * Whether each card authorization has an expense, and that expense receipts; null when the feature is off. An id is
 * looked up once, also if that fails, until `revalidate` asks again.
 */
export function useExpenseAssociations(options: { token: MaybeToken; authorizationIds: readonly string[] }) {
  const isEnabled =
    useFlag('spend_management_expenses_tab') &&
    isTokenUnionMember(options.token, { Mutation_v2CreateExpense: true })
  const token = isEnabled
    ? checkPermissions(options.token, { Query_v2RetrieveExpenseAssociationsByFlows: true })
    : undefined
  const ids = useStable([...new Set(options.authorizationIds)])
  const [execute] = useRetrieveExpenseAssociationsByFlowsLazyQuery({ component: 'useExpenseAssociations' })
  const [states, setStates] = useState<States>({})
  /** The batch that last asked for each id. The response to an earlier one is ignored. */
  const latestBatches = useRef(new Map<string, readonly string[]>())

  const load = useCallback(
    (wanted: readonly string[]) => {
      // Returns before any id is noted as asked for, so the effect can still load them once there
      // is a token.
      if (!token) return
      async function loadBatch(flows: string[]) {
        for (const id of flows) latestBatches.current.set(id, flows)
        // A rejected request becomes undefined and ends as 'error' below, like a response that
        // carries an error.
        const response = await execute({ token, variables: { flows } }).catch(() => undefined)
        const found = response?.error ? undefined : response?.data?.v2RetrieveExpenseAssociationsByFlows?.data
        // Compares the array itself, not its content: each slice is a new array, so a second
        // request for the same ids counts as a different batch.
        const current = flows.filter((id) => latestBatches.current.get(id) === flows)
        const answered = statesOf(current, (id) => {
          if (!found) return { status: 'error' }
          // An id that a successful response leaves out counts as 'missing', not as an error.
          const expense = found.find(({ flow }) => flow === id)?.expense
          return expense
            ? { status: 'found', hasReceipts: Boolean(expense.receipts?.length) }
            : { status: 'missing' }
        })
        setStates((known) => ({ ...known, ...answered }))
      }
      // The batches run side by side, and each fills in its states when it returns. 250 ids go out
      // as 100, 100 and 50.
      for (let start = 0; start < wanted.length; start += BATCH_SIZE) {
        void loadBatch(wanted.slice(start, start + BATCH_SIZE))
      }
    },
    [token, execute],
  )

  useEffect(() => load(ids.filter((id) => !latestBatches.current.has(id))), [ids, load])

  const revalidate = useCallback(
    (given: readonly string[] = ids) => {
      // Ids that are not shown at present are dropped, and duplicates count once.
      const wanted = [...new Set(given)].filter((id) => ids.includes(id))
      if (!token || wanted.length === 0) return
      setStates((known) => ({ ...known, ...statesOf(wanted, () => loading) }))
      load(wanted)
    },
    [ids, load, token],
  )

  // `states` also keeps ids that are no longer given, so one that comes back shows its earlier
  // state without a new request.
  const expenseAssociations = useMemo(
    () => (token ? statesOf(ids, (id) => states[id] ?? loading) : null),
    [token, ids, states],
  )
  return { expenseAssociations, revalidate }
}
