import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { useEffect, useMemo, useRef, useState } from 'react'
import { type ConversionRule, toConversionRule } from './ConversionRule'
import useListConversionRulesQuery from './useListConversionRulesQuery'

export type AllConversionRules = {
  rules: readonly ConversionRule[]
  loading: boolean
  /** Whether every page is there. */
  loaded: boolean
  error: unknown
}

/** What came of asking for the page after a rule. */
type Attempts = { after: string | undefined; errors: readonly unknown[]; isLast: boolean }

const createAttempts = (): Attempts => ({ after: undefined, errors: [], isLast: false })
const limit = 100
const maxAttempts = 3

/** Loads every rule of the business, one page after the other. */
export function useAllConversionRules({
  component,
  skip = false,
}: {
  component: string
  skip?: boolean
}): AllConversionRules {
  const list = useQueryPaginated(
    useListConversionRulesQuery,
    'v1CurrencyConversionsRules',
    { component, variables: { input: { limit } }, skip, notifyOnNetworkStatusChange: true },
    (variables, { id }) => ({ ...variables, input: { limit, starting_after: id } }),
  )
  const { data, fetchMore } = list
  const last = data?.at(-1)?.id
  const [attempts, setAttempts] = useState(createAttempts)
  const isOutdated = attempts.after !== undefined && attempts.after !== last
  // Forgotten, since a refetch leaves only the first page: the one after it must be asked for again.
  if (isOutdated) setAttempts(createAttempts())
  const { errors, isLast } = isOutdated ? createAttempts() : attempts
  const pageError = errors[maxAttempts - 1]
  const hasNext = fetchMore !== undefined && last !== undefined && !isLast && !pageError

  const isAsking = useRef(false)
  useEffect(() => {
    if (!hasNext || list.loading || isAsking.current) return
    isAsking.current = true
    void fetchMore().then(async (error) => {
      // The page's rules reach the next render in a task of their own. Before that it would look like one without any.
      await new Promise((resolve) => setTimeout(resolve))
      isAsking.current = false
      setAttempts((earlier) => ({
        after: last,
        errors: error ? [...(earlier.after === last ? earlier.errors : []), error] : [],
        // With new rules, another one is the last now. Without any, the server would repeat this page for ever.
        isLast: !error,
      }))
    })
  }, [hasNext, list.loading, fetchMore, last, attempts])

  const rules = useMemo(() => data?.map(toConversionRule) ?? [], [data])
  return {
    rules,
    loading: list.loading || list.fetchingMore || hasNext,
    loaded: data !== undefined && !hasNext && !pageError,
    error: list.error ?? pageError,
  }
}
