import { useSyncExternalStore } from 'react'
import type { Accessibility } from './accessibility.types'

type Settings = { fontScale: number; isScreenReaderOn: boolean; statusBarHeight: number }

declare global {
  // A browser cannot report these. Tests set them before the app starts, or later and dispatch `changeEvent`.
  var tillbookAccessibility: Partial<Settings> | undefined
}

const changeEvent = 'tillbook-accessibility'
const settings = (): Settings => ({
  fontScale: 1,
  isScreenReaderOn: false,
  statusBarHeight: 0,
  ...globalThis.tillbookAccessibility,
})

// Every Text subscribes, and adding a listener to the window gets slower with each one that it has.
const listeners = new Set<() => void>()
const notify = () => listeners.forEach((listener) => listener())

function subscribe(listener: () => void) {
  if (listeners.size === 0) window.addEventListener(changeEvent, notify)
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

const reducedMotion = () => window.matchMedia('(prefers-reduced-motion: reduce)')

function subscribeToMotion(listener: () => void) {
  const query = reducedMotion()
  query.addEventListener('change', listener)
  return () => query.removeEventListener('change', listener)
}

// Every Text reads it: a new function at each render would add an effect to each.
const getFontScale = () => globalThis.tillbookAccessibility?.fontScale ?? 1

export const useFontScale: Accessibility['useFontScale'] = () => useSyncExternalStore(subscribe, getFontScale)

export const useIsScreenReaderOn: Accessibility['useIsScreenReaderOn'] = () =>
  useSyncExternalStore(subscribe, () => settings().isScreenReaderOn)

export const useReducedMotion: Accessibility['useReducedMotion'] = () =>
  useSyncExternalStore(subscribeToMotion, () => reducedMotion().matches)

export const getStatusBarHeight: Accessibility['getStatusBarHeight'] = () => settings().statusBarHeight
