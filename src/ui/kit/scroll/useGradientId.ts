import { useId } from 'react'
import { Platform } from 'react-native'

/** All drawings of a web page share one set of names, and one that is hidden would take its gradient from the others. */
export function useGradientId(name: string): string {
  const id = useId()
  return Platform.OS === 'web' ? `${name}-${id}` : name
}
