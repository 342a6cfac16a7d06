import { useId } from 'react'
import { Platform } from 'react-native'

/** On web, SVG ids are global to the page, and a hidden SVG with the same id would break the others' gradient. */
export function useGradientId(name: string): string {
  const id = useId()
  return Platform.OS === 'web' ? `${name}-${id}` : name
}
