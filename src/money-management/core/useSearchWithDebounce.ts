/*
 * Keeps the text of a search box and the outcome of the last search for it. A change of text
 * stores a new search object, and an effect waits for the pause, runs the search and stores an
 * outcome tagged with that object. Whether a search is under way is worked out by comparing the
 * two, so no separate loading flag has to be kept in step.
 */
import { useCallback, useEffect, useState } from 'react'
import { useLatest } from '@/utils/useLatest'

export type UseSearchWithDebounceOptions<Result> = {
  executeSearch: (query: string) => Promise<Result[]>
  debounceMs: number
  /** Shorter queries are not searched. */
  minChars: number
}

/**
 * Compared by identity, so the same text in a new object counts as a new search. `searchAgain`
 * relies on this.
 */
type Search = { query: string }
type Outcome<Result> = { search?: Search; results: Result[] | null; error?: unknown }

const nothing = { results: null }

/** Runs one search per pause in typing. Earlier results stay visible until the next ones arrive. */
export function useSearchWithDebounce<Result>(options: UseSearchWithDebounceOptions<Result>) {
  const { debounceMs, minChars } = options
  const executeSearch = useLatest(options.executeSearch)
  const [search, setSearch] = useState<Search>({ query: '' })
  const [outcome, setOutcome] = useState<Outcome<Result>>(nothing)
  const isSearched = search.query.length >= minChars

  useEffect(() => {
    if (!isSearched) return undefined
    let isWanted = true
    // Drops the answer of a search that a newer one, or an unmount, has replaced. Clearing the
    // timer cannot stop a request that is already running.
    const finish = (latest: Outcome<Result>) => isWanted && setOutcome({ search, ...latest })
    const run = async () => {
      try {
        finish({ results: await executeSearch.current(search.query) })
      } catch (error) {
        finish({ results: null, error })
      }
    }
    const pause = setTimeout(() => void run(), debounceMs)
    return () => {
      isWanted = false
      clearTimeout(pause)
    }
  }, [debounceMs, executeSearch, isSearched, search])

  const onSearch = (query: string) => {
    if (query === search.query) return
    setSearch({ query })
    // The effect skips short queries, so the old results have to be cleared here.
    if (query.length < minChars) setOutcome(nothing)
  }

  const searchAgain = useCallback(() => setSearch(({ query }) => ({ query })), [])

  // True from the keystroke on, through the pause and the request.
  const isLoading = isSearched && outcome.search !== search
  return {
    query: search.query,
    onSearch,
    /** Searches for the same text again, after what it finds may have changed. Keeps its identity. */
    searchAgain,
    results: outcome.results,
    isLoading,
    isShowingResults: outcome.results !== null,
    error: isLoading ? undefined : outcome.error,
  }
}
