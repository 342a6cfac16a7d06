import type { DocumentNode } from '@apollo/client'
import { useRefetchQueries } from '@wisp/data'
import { useCallback, useEffect, useRef, useState } from 'react'

/**
 * For a dialog that leaves the screen beneath it alone while it is open. Returns a function that takes the documents a
 * change has affected; their mounted queries run again once the dialog closes, or at once if it has closed already.
 */
export function useRefetchOnClose(): (documents: readonly DocumentNode[]) => void {
  const refetchQueries = useRefetchQueries()
  const [affected] = useState(() => new Set<DocumentNode>())
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
      if (affected.size > 0) void refetchQueries([...affected])
    }
  }, [affected, refetchQueries])
  return useCallback(
    (documents) => {
      if (!isOpen.current) return void refetchQueries(documents)
      for (const document of documents) affected.add(document)
    },
    [affected, refetchQueries],
  )
}
