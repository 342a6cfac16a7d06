import type { ReactNode } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

const insets = { top: 28, right: 0, bottom: 0, left: 0 }

/** A page has no status bar. This simulates its inset, because the app renders in that area too. */
export function PhoneInsets({ children }: { children?: ReactNode }) {
  return <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>
}
