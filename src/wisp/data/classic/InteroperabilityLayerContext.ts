import { createContext, useContext } from 'react'
import type { InteroperabilityLayer } from '../operationContext'

/** Lets a host that embeds these screens execute their operations itself. The app does not provide one. */
export const InteroperabilityLayerContext = createContext<InteroperabilityLayer | undefined>(undefined)

export const useInteroperabilityLayer = () => useContext(InteroperabilityLayerContext)
