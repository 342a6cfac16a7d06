/*
 * Runs a prefetch hook as a component and renders nothing. When loading ends, an effect records
 * the elapsed time and hands the hook's id and error to `removeHook`, which takes this component
 * out of the tree.
 */
import { memo, useEffect } from 'react'
import { measureSince } from '../report/performanceMeasure'
import type { PrefetchQueryDescriptor } from './PrefetchQueue'

export type HookExecutorProps = {
  hookId: string
  queryDescriptor: PrefetchQueryDescriptor
  removeHook: (hookId: string, error?: unknown) => void
}

/** Runs one hook until its query has loaded. */
export const HookExecutor = memo(function HookExecutor({
  hookId,
  queryDescriptor: { usePrefetchFn, token, start },
  removeHook,
}: HookExecutorProps) {
  const { loading, error } = usePrefetchFn({ token })
  useEffect(() => {
    // Leaving early keeps the hook mounted, so its query can finish.
    if (loading) return
    measureSince(hookId, start, {
      track: 'PrefetchInjector',
      color: 'primary-light',
      tooltipText: 'During this time the prefetch hook has been mounted',
    })
    removeHook(hookId, error)
  }, [loading, hookId, removeHook, error, start])
  return null
})
