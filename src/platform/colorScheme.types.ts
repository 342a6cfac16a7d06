export type ColorScheme = 'light' | 'dark'

export type ColorSchemes = {
  /** Forces a scheme on the app; "unspecified" follows the phone again. */
  setColorScheme: (scheme: ColorScheme | 'unspecified') => void
  /** What holds now, forced or not. */
  useColorScheme: () => ColorScheme | 'unspecified' | null | undefined
  /** The phone's own, whatever the app forces. */
  getSystemColorScheme: () => ColorScheme | 'unspecified' | null | undefined
}
