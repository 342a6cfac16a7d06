/*
 * Keeps a query and a loading flag that turns false once typing has paused for 1.5 seconds.
 */
import { useEffect, useState } from 'react'

const answerTime = 1500

function createSearch(setLoading: (isLoading: boolean) => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  return {
    ask: (text: string) => {
      // Drops the previous wait, so only the latest text can end the loading.
      clearTimeout(timer)
      setLoading(text !== '')
      if (text !== '') timer = setTimeout(() => setLoading(false), answerTime)
    },
    cancel: () => clearTimeout(timer),
  }
}

/** Simulates a server search: `loading` is true for a while after each change. */
export function useSimulatedSearch() {
  const [query, setQuery] = useState('')
  const [loading, setLoading] = useState(false)
  // The initialiser runs once, so one timer and the same handlers last through all renders.
  const [{ search, handleChangeText, handleClear }] = useState(() => {
    const created = createSearch(setLoading)
    const change = (text: string) => {
      setQuery(text)
      created.ask(text)
    }
    return { search: created, handleChangeText: change, handleClear: () => change('') }
  })
  // Returned as the cleanup, so unmounting cancels a pending timer.
  useEffect(() => search.cancel, [search])
  return { query, loading, handleChangeText, handleClear }
}
