/*
 * Puts its children in a single view styled with the shared `brandPage`.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { brandPage } from '@/design-system/theme/brandPage'

export default function SplashScreen({ children }: { children?: ReactNode }) {
  return <View style={brandPage}>{children}</View>
}
