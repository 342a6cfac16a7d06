import { useFlow } from './useFlow'
import { useOnceAfterRender } from './useOnceAfterRender'

/** Returns a trigger that closes the whole flow once, after the next render, and then calls `afterDismiss`. */
export function useRouterSafeModalDismiss(afterDismiss?: () => void): () => void {
  const flow = useFlow()
  return useOnceAfterRender(() => {
    flow.close()
    afterDismiss?.()
  })
}
