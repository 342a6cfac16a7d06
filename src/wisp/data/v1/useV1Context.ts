/*
 * Reads the V1 context of the nearest provider above the calling component.
 */
import { useContext } from 'react'
import { V1Context, type V1ContextInput } from './V1Context'

export const useV1Context = (): V1ContextInput => useContext(V1Context)
