/** What a person set on the phone for reading and moving. The hooks' callers draw again when it changes. */
export type Accessibility = {
  /** 1 is the system's normal text size. */
  useFontScale: () => number
  useIsScreenReaderOn: () => boolean
  useReducedMotion: () => boolean
  /** The height that a translucent status bar covers. */
  getStatusBarHeight: () => number
}
