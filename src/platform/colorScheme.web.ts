/*
 * Keeps a forced color scheme in module state, where it overrides the browser's preference.
 * Mounted hooks learn of a change from the listener set or from the media query's own event.
 */
import { useSyncExternalStore } from 'react'
import type { ColorScheme, ColorSchemes } from './colorScheme.types'

// A page cannot change `prefers-color-scheme`, so the forced scheme is kept here.
let forced: ColorScheme | undefined
const listeners = new Set<() => void>()
const prefersDark = window.matchMedia('(prefers-color-scheme: dark)')

function subscribe(listener: () => void) {
  listeners.add(listener)
  prefersDark.addEventListener('change', listener)
  return () => {
    listeners.delete(listener)
    prefersDark.removeEventListener('change', listener)
  }
}

export const getSystemColorScheme = () => (prefersDark.matches ? 'dark' : 'light')

export const setColorScheme: ColorSchemes['setColorScheme'] = (scheme) => {
  forced = scheme === 'unspecified' ? undefined : scheme
  // Forcing a scheme fires no media query event, so without this loop mounted components would
  // keep the old one.
  for (const listener of listeners) listener()
}

export const useColorScheme: ColorSchemes['useColorScheme'] = () =>
  useSyncExternalStore(subscribe, () => forced ?? getSystemColorScheme())
