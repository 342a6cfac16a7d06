import { useEffect, useState } from 'react'

/** Returns `text` once it has been unchanged for `delayMs`. The first render returns it immediately. */
export function useDebouncedText(text: string, delayMs: number): string {
  const [settled, setSettled] = useState(text)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), delayMs)
    return () => clearTimeout(timer)
  }, [text, delayMs])
  return settled
}
