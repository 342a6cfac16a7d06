import { NavigationContext } from 'expo-router/react-navigation'
import { use, useEffect, useEffectEvent } from 'react'

/**
 * Closes what lies above a screen when that is about to be removed, even if a leave guard then keeps it. Outside a
 * screen it does nothing.
 */
export function useBeforeRemove(close: () => void): void {
  const navigation = use(NavigationContext)
  const handleRemoval = useEffectEvent(close)
  useEffect(() => navigation?.addListener('beforeRemove', () => handleRemoval()), [navigation])
}
