import { createContext } from 'react'

/** Aborts when nobody waits for the prefetched results any more. */
export const PrefetchCachePruningSignalContext = createContext<AbortSignal | undefined>(undefined)
