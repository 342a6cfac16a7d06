/*
 * Builds the dispute screen's two actions: opening the dispute in the web Tillbook and opening a
 * help page outside the app.
 */
import type { ContextualAction, ContextualActionContext } from '@/design-system/actions/ContextualAction'
import { contextualActionAnalytics } from '@/design-system/actions/contextualActionAnalytics'
import { HelpIcon } from '@/design-system/icons/icons'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { TillbookUrls } from '@/transport/http/TillbookUrls'
import { useOpenInWebTillbookAction } from '@/ui/detail/openInWebTillbookAction'
import { useIntl } from '@wisp/intl'
import { disputeMessages } from './disputeMessages'

const helpPage = TillbookUrls.path('/help/disputes-overview')

/** Responding to a dispute happens in the web Tillbook; the app only links to it. */
export function useDisputeActions(context: ContextualActionContext): ContextualAction[] {
  const intl = useIntl()
  const { openUrlExternal } = useOpenUrl()
  // The first entry is itself a hook call, so this array has to be built on each render and the
  // entry can't be made conditional.
  return [
    useOpenInWebTillbookAction(context),
    {
      label: intl.formatMessage(disputeMessages.learnAboutDisputes),
      icon: HelpIcon,
      analyticsAction: contextualActionAnalytics(context, 'LearnAboutDisputes'),
      // void drops the call's result, so the handler returns nothing.
      onPress: () => void openUrlExternal(helpPage),
    },
  ]
}
