/*
 * Reads the phone's accessibility settings for rendering. The two flags share one pattern: a
 * cached value outside React that an OS event updates, and a set of listeners through which React
 * renders again.
 */
import { useSyncExternalStore } from 'react'
import {
  AccessibilityInfo,
  type AccessibilityChangeEventName,
  StatusBar,
  useWindowDimensions,
} from 'react-native'
import type { Accessibility } from './accessibility.types'

/** Creates a hook for a flag that the OS reports asynchronously. Caches the value and subscribes on first use. */
function systemFlag(event: AccessibilityChangeEventName, ask: () => Promise<boolean>): () => boolean {
  // Components see false until the OS has answered the first question.
  let isOn = false
  const listeners = new Set<() => void>()
  const set = (value: boolean) => {
    if (value === isOn) return
    isOn = value
    for (const listener of listeners) listener()
  }
  let isWatching = false
  const subscribe = (listener: () => void) => {
    listeners.add(listener)
    if (!isWatching) {
      // The OS subscription is shared by all users of the hook and stays after the last one
      // unmounts, so the cached value remains current.
      isWatching = true
      AccessibilityInfo.addEventListener(event, set)
      // If the question fails, the cached value stays as it is and later events still update it.
      ask().then(set, () => undefined)
    }
    return () => void listeners.delete(listener)
  }
  return () => useSyncExternalStore(subscribe, () => isOn)
}

export const useIsScreenReaderOn: Accessibility['useIsScreenReaderOn'] = systemFlag(
  'screenReaderChanged',
  () => AccessibilityInfo.isScreenReaderEnabled(),
)

export const useReducedMotion: Accessibility['useReducedMotion'] = systemFlag('reduceMotionChanged', () =>
  AccessibilityInfo.isReduceMotionEnabled(),
)

export const useFontScale: Accessibility['useFontScale'] = () => useWindowDimensions().fontScale

/**
 * `currentHeight` exists only on Android, so iOS gets 0.
 */
export const getStatusBarHeight: Accessibility['getStatusBarHeight'] = () => StatusBar.currentHeight ?? 0
