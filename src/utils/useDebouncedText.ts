import { useEffect, useState } from 'react'

/** The text as it last stood unchanged for `delayMs`; on the first render, the text itself. */
export function useDebouncedText(text: string, delayMs: number): string {
  const [settled, setSettled] = useState(text)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), delayMs)
    return () => clearTimeout(timer)
  }, [text, delayMs])
  return settled
}
