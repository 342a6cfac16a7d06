import { Platform, type ViewStyle } from 'react-native'
import { wispColor } from '../classic/wispColor'

/** A full page in the brand colour, the same in both themes. On web the brand-coloured focus ring turns white. */
export const brandPage = {
  flex: 1,
  backgroundColor: wispColor('color.brand.600', false),
  ...(Platform.OS === 'web' && { '--focus-ring': 'white' }),
} as ViewStyle
