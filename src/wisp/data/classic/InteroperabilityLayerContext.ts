import { createContext, useContext } from 'react'
import type { InteroperabilityLayer } from '../operationContext'

/** Lets a host that embeds these screens carry their operations itself. The app provides none. */
export const InteroperabilityLayerContext = createContext<InteroperabilityLayer | undefined>(undefined)

export const useInteroperabilityLayer = () => useContext(InteroperabilityLayerContext)
