export type ColorScheme = 'light' | 'dark'

export type ColorSchemes = {
  /** Forces a scheme on the app; "unspecified" follows the phone again. */
  setColorScheme: (scheme: ColorScheme | 'unspecified') => void
  /** The current scheme, forced or not. */
  useColorScheme: () => ColorScheme | 'unspecified' | null | undefined
  /** The system's scheme, regardless of what the app forces. */
  getSystemColorScheme: () => ColorScheme | 'unspecified' | null | undefined
}
