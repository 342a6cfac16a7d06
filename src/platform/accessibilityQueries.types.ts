/** Asks the phone now, for code outside rendering. Each question may fail by itself. */
export type AccessibilityQueries = {
  getFontScale: () => number
  isBoldTextOn: () => Promise<boolean>
  areColorsInverted: () => Promise<boolean>
  isMotionReduced: () => Promise<boolean>
  isScreenReaderOn: () => Promise<boolean>
}
