import { createContext } from 'react'

/** True around the hooks that load a screen's data before the screen itself mounts. */
export const PrefetchModeContext = createContext({ isPrefetchMode: false })
