import { createContext } from 'react'

/** Aborts when nobody waits for the prefetched results any more. */
export const PrefetchCachePruningSignalContext = createContext<AbortSignal | undefined>(undefined)

/** True around the hooks that load a screen's data before the screen itself mounts. */
export const PrefetchModeContext = createContext({ isPrefetchMode: false })
