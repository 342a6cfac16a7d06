/*
 * Holds the map of running prefetch hooks in state and mounts an executor for each entry, next to
 * the children. Descendants call `appendHooks` from context, the queue adds entries through
 * `setQueries`, and `removeHook` deletes them when they finish.
 */
import { memo, type ReactNode, useState } from 'react'
import { HookExecutorWithPlatformErrorBoundary } from './HookExecutorWithPlatformErrorBoundary'
import { PrefetchModeContext } from './prefetchContexts'
import { PrefetchHooksContext } from './PrefetchHooksContext'
import { type PrefetchQueries, PrefetchQueue } from './PrefetchQueue'

/**
 * Kept outside the component so that the context value has a stable identity across renders.
 */
const prefetchMode = { isPrefetchMode: true }

/** Lets its descendants prefetch other screens' queries, by mounting the hooks in siblings that render nothing. */
export const PrefetchInjector = memo(function PrefetchInjector({ children }: { children?: ReactNode }) {
  const [queries, setQueries] = useState<PrefetchQueries>(() => new Map())
  // Holding the queue in state keeps its callbacks the same between renders, so running executors
  // aren't rendered again when another hook is added.
  const [queue] = useState(() => new PrefetchQueue(setQueries))
  return (
    <>
      <PrefetchModeContext value={prefetchMode}>
        {[...queries].map(([hookId, queryDescriptor]) => (
          <HookExecutorWithPlatformErrorBoundary
            key={hookId}
            hookId={hookId}
            queryDescriptor={queryDescriptor}
            removeHook={queue.removeHook}
          />
        ))}
      </PrefetchModeContext>
      <PrefetchHooksContext value={queue.appendHooks}>{children}</PrefetchHooksContext>
    </>
  )
})
