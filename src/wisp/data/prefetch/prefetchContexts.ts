import { createContext } from 'react'

/** Aborts when the prefetched results are no longer needed. */
export const PrefetchCachePruningSignalContext = createContext<AbortSignal | undefined>(undefined)

/** True around the hooks that load a screen's data before the screen itself mounts. */
export const PrefetchModeContext = createContext({ isPrefetchMode: false })
