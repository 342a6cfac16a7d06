import { Platform, type ViewStyle } from 'react-native'
import { wispColor } from '../classic/wispColor'

/** A whole page in the brand's colour, which no theme changes. Elsewhere a browser's focus ring has that colour. */
export const brandPage = {
  flex: 1,
  backgroundColor: wispColor('color.brand.600', false),
  ...(Platform.OS === 'web' && { '--focus-ring': 'white' }),
} as ViewStyle
