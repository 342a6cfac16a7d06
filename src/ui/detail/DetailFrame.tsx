import type { ReactElement, ReactNode } from 'react'
import type { ContextualAction, ContextualActionContext } from '@/design-system/actions/ContextualAction'
import { DetailActionBar2026 } from '@/design-system/actions/DetailActionBar2026'
import { Surface } from '@/design-system/classic/Surface'
import { useNewUI } from '@/session/access/useNewUI'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { ActionButton } from './ActionButton'
import { ActionButtonSpacer } from './ActionButtonSpacer'
import { ContextualActionsViewed } from './ContextualActionsViewed'
import { useRefetching } from './useRefetching'

type FrameQuery = {
  /** False for a skipped query, which is left alone. */
  called?: boolean
  refetch: () => Promise<unknown>
}

/** Refetches what has been loaded, each query on its own. A failure shows through its `error`. */
export const refetchAll = (queries: readonly FrameQuery[]) =>
  queries.forEach(({ called = true, refetch }) => called && void refetch().catch(() => {}))

export type DetailFrameProps = {
  children?: ReactNode
  /** Must turn true during a refetch too (`notifyOnNetworkStatusChange`). */
  loading: boolean
  /** All queries of the screen, which a pull refetches. */
  queries: readonly FrameQuery[]
  /** Shows the refresh indicator also without a pull. */
  refreshing?: boolean
  /** The first is the button, the others are in its menu. */
  actions?: readonly ContextualAction[]
  /** With it, the actions are reported as viewed, once, when the content has loaded. */
  analyticsContext?: ContextualActionContext
  /**
   * The screen's loading or error view, shown instead of the content and actions. Pass it here rather than returning it
   * early: a remounted frame would track its actions as viewed again.
   */
  placeholder?: ReactElement
}

const noActions: readonly ContextualAction[] = []
const fillHeight = { flexGrow: 1 }

/** The frame of a screen that shows one object: scrolling, pull to refresh, and the action bar of either look. */
export function DetailFrame({
  children,
  loading,
  queries,
  refreshing = false,
  actions = noActions,
  analyticsContext,
  placeholder,
}: DetailFrameProps) {
  const newUI = useNewUI()
  const [isPulled, onPull] = useRefetching(loading, () => refetchAll(queries))
  return (
    <Surface fill>
      {analyticsContext && (
        <ContextualActionsViewed
          condition={!placeholder && !loading}
          context={analyticsContext}
          actions={actions}
        />
      )}
      {placeholder ?? (
        <>
          <LumoScrollView
            refreshing={refreshing || isPulled}
            onRefresh={onPull}
            contentContainerStyle={fillHeight}
          >
            {newUI && <DetailActionBar2026 actions={actions} analyticsContext={analyticsContext} />}
            {children}
            {actions.length > 0 && <ActionButtonSpacer />}
          </LumoScrollView>
          <ActionButton actions={actions} />
        </>
      )}
    </Surface>
  )
}
