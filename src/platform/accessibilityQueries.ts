/*
 * Asks React Native for each setting anew at every call, without a cache or a subscription. Only
 * the font scale is available synchronously.
 */
import { AccessibilityInfo, PixelRatio } from 'react-native'
import type { AccessibilityQueries } from './accessibilityQueries.types'

export const accessibilityQueries: AccessibilityQueries = {
  getFontScale: () => PixelRatio.getFontScale(),
  isBoldTextOn: () => AccessibilityInfo.isBoldTextEnabled(),
  areColorsInverted: () => AccessibilityInfo.isInvertColorsEnabled(),
  isMotionReduced: () => AccessibilityInfo.isReduceMotionEnabled(),
  isScreenReaderOn: () => AccessibilityInfo.isScreenReaderEnabled(),
}
