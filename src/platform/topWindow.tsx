import { type ReactNode, useState } from 'react'
import { Platform } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import { useAppState } from './useAppState'

/** On iOS, shows its children above everything, even above native modal screens. Elsewhere, they stay in place. */
export function TopWindow({ children }: { children: ReactNode }) {
  return Platform.OS === 'ios' ? <Overlay>{children}</Overlay> : children
}

/**
 * Beneath a full-screen modal, iOS attaches the overlay to the key window, but only when it mounts, and an app in the
 * background has no key window. So an overlay that mounted there mounts again once the app is active.
 */
function Overlay({ children }: { children: ReactNode }) {
  const isActive = useAppState() === 'active'
  const [isAttached, setIsAttached] = useState(isActive)
  if (isActive && !isAttached) setIsAttached(true)
  return <FullWindowOverlay key={isAttached ? 'attached' : 'detached'}>{children}</FullWindowOverlay>
}
