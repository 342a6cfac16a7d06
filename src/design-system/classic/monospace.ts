import { Platform } from 'react-native'

/** The phone's own fixed-width font. */
export const monospace = Platform.OS === 'ios' ? 'Menlo' : 'monospace'
