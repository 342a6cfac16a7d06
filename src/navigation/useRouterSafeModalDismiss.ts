import { useNavigation } from 'expo-router'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { dismissOrGoHome } from './dismissOrGoHome'

/** Returns a trigger that closes the whole flow once, after the next render, and then calls `afterDismiss`. */
export function useRouterSafeModalDismiss(afterDismiss?: () => void): () => void {
  const [isRequested, setIsRequested] = useState(false)
  const isDone = useRef(false)
  const navigation = useNavigation()
  const finish = useEffectEvent(() => afterDismiss?.())

  useEffect(() => {
    if (!isRequested || isDone.current) return
    isDone.current = true
    const flow = navigation.getParent()
    if (flow?.canGoBack()) flow.goBack()
    else dismissOrGoHome()
    finish()
  }, [isRequested, navigation])

  // Stable for the screen's lifetime, because callers pass it to effects and listeners.
  const [trigger] = useState(() => () => setIsRequested(true))
  return trigger
}
