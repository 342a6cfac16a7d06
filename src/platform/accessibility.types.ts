/** The user's accessibility settings. The hooks re-render their component when a setting changes. */
export type Accessibility = {
  /** 1 is the system's normal text size. */
  useFontScale: () => number
  useIsScreenReaderOn: () => boolean
  useReducedMotion: () => boolean
  /** The height that a translucent status bar covers. */
  getStatusBarHeight: () => number
}
