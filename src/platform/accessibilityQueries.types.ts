/** Reads the current settings, for code outside rendering. Each query may fail independently. */
export type AccessibilityQueries = {
  getFontScale: () => number
  isBoldTextOn: () => Promise<boolean>
  areColorsInverted: () => Promise<boolean>
  isMotionReduced: () => Promise<boolean>
  isScreenReaderOn: () => Promise<boolean>
}
