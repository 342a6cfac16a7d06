import { useEffect, useState } from 'react'

const answerTime = 1500

function createSearch(setLoading: (isLoading: boolean) => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  return {
    ask: (text: string) => {
      clearTimeout(timer)
      setLoading(text !== '')
      if (text !== '') timer = setTimeout(() => setLoading(false), answerTime)
    },
    cancel: () => clearTimeout(timer),
  }
}

/** Is busy for a while after each change, like a search that asks a server. */
export function useSimulatedSearch() {
  const [query, setQuery] = useState('')
  const [loading, setLoading] = useState(false)
  const [{ search, handleChangeText, handleClear }] = useState(() => {
    const created = createSearch(setLoading)
    const change = (text: string) => {
      setQuery(text)
      created.ask(text)
    }
    return { search: created, handleChangeText: change, handleClear: () => change('') }
  })
  useEffect(() => search.cancel, [search])
  return { query, loading, handleChangeText, handleClear }
}
