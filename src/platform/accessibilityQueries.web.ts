/*
 * Answers from media queries where the browser has one, and otherwise from the global that tests
 * set or a fixed default.
 */
import type { AccessibilityQueries } from './accessibilityQueries.types'

/**
 * Being async, it turns an exception from `matchMedia` into a rejected promise.
 */
const matches = async (query: string) => window.matchMedia(query).matches

export const accessibilityQueries: AccessibilityQueries = {
  getFontScale: () => globalThis.tillbookAccessibility?.fontScale ?? 1,
  isBoldTextOn: async () => false,
  areColorsInverted: () => matches('(inverted-colors: inverted)'),
  isMotionReduced: () => matches('(prefers-reduced-motion: reduce)'),
  isScreenReaderOn: async () => globalThis.tillbookAccessibility?.isScreenReaderOn ?? false,
}
