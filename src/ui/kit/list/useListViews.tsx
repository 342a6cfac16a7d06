import type { IconComponent } from '@/design-system/icons/createIcon'
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import { EmptyComponent } from '../EmptyComponent'

type ListTexts = Record<
  'emptyStateHeading' | 'emptyStateMessage' | 'errorTitle' | 'errorSubtitle',
  MessageDescriptor
>

/** The empty and the error view of a `PagedList`, from the four texts that a list of records has. */
export function useListViews(icon: IconComponent, texts: ListTexts) {
  const intl = useIntl()
  return {
    emptyView: (
      <EmptyComponent
        icon={icon}
        title={intl.formatMessage(texts.emptyStateHeading)}
        subtitle={intl.formatMessage(texts.emptyStateMessage)}
      />
    ),
    failed: {
      title: intl.formatMessage(texts.errorTitle),
      subtitle: intl.formatMessage(texts.errorSubtitle),
    },
  }
}
