import type { IntlObject } from '@wisp/intl'
import type { ContextualAction, ContextualActionAnalytics } from '@/design-system/actions/ContextualAction'
import { ExternalLinkIcon } from '@/design-system/icons/icons'
import { actionButtonMessages } from './actionButtonMessages'
import { openInWebTillbook, type WebTillbookTarget } from './openInWebTillbook'

export type OpenInWebTillbookActionOptions = WebTillbookTarget & {
  intl: Pick<IntlObject, 'formatMessage'>
  analyticsAction?: ContextualActionAnalytics
}

export function openInWebTillbookAction({
  intl,
  analyticsAction,
  ...target
}: OpenInWebTillbookActionOptions): ContextualAction {
  return {
    label: intl.formatMessage(actionButtonMessages.openInWebTillbook),
    icon: ExternalLinkIcon,
    analyticsAction,
    onPress: () => openInWebTillbook(target),
  }
}
