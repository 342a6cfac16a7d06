/*
 * Builds the contextual action that opens an object's page in the web Tillbook. The plain function
 * takes all it needs as arguments, while the hook gathers the same values from the current
 * account, mode and language and passes them to it.
 */
import { type IntlObject, useIntl } from '@wisp/intl'
import type {
  ContextualAction,
  ContextualActionAnalytics,
  ContextualActionContext,
} from '@/design-system/actions/ContextualAction'
import { contextualActionAnalytics } from '@/design-system/actions/contextualActionAnalytics'
import { ExternalLinkIcon } from '@/design-system/icons/icons'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { useLivemode } from '@/session/environments/EnvironmentProvider'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { actionButtonMessages } from './actionButtonMessages'
import { openInWebTillbook, type WebTillbookTarget } from './openInWebTillbook'

export type OpenInWebTillbookActionOptions = WebTillbookTarget & {
  intl: Pick<IntlObject, 'formatMessage'>
  analyticsAction?: ContextualActionAnalytics
}

/**
 * What remains after intl and analyticsAction is the target, so a field added to WebTillbookTarget
 * is passed on without a change here.
 */
export function openInWebTillbookAction({
  intl,
  analyticsAction,
  ...target
}: OpenInWebTillbookActionOptions): ContextualAction {
  return {
    label: intl.formatMessage(actionButtonMessages.openInWebTillbook),
    icon: ExternalLinkIcon,
    analyticsAction,
    // The target is fixed when the action is built; a press does not look up the current account
    // again.
    onPress: () => openInWebTillbook(target),
  }
}

/** The action for the object of a detail screen, in the current business and mode. */
export function useOpenInWebTillbookAction(
  context: ContextualActionContext,
  prefix?: string,
): ContextualAction {
  // An undefined prefix becomes "id" in openInWebTillbook.
  return openInWebTillbookAction({
    intl: useIntl(),
    merchant: useCurrentAccount().token,
    testMode: !useLivemode(),
    id: context.object_id,
    prefix,
    trackAnalytics: useOpenUrl().trackUrlOpened,
    analyticsAction: contextualActionAnalytics(context, 'OpenInWebTillbook'),
  })
}
