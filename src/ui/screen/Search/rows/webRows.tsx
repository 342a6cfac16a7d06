/*
 * Each exported row picks a title and subtitles for its kind of object and leaves the rest to
 * `WebRow`, which adds the icon and the tap. The account token and the mode are read by hooks
 * while rendering, since hooks cannot run inside the press handler, and are passed on with the id.
 */
import { ExternalLinkIcon } from '@/design-system/icons/icons'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { useLivemode } from '@/session/environments/EnvironmentProvider'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { openInWebTillbook } from '@/ui/detail/openInWebTillbook'
import type { RecordRowProps } from '@/ui/records/RecordRowProps'
import { useIntl } from '@wisp/intl'
import { messages } from '../searchMessages'
import { SearchListItem, type SearchListItemProps } from './SearchListItem'

// The rows of objects that have no screen in the app. They open the web Tillbook.

type WebRowProps = RecordRowProps<{ id: string }> &
  Pick<SearchListItemProps, 'title' | 'subtitles'> & { prefix?: string }

function WebRow({ item: { id }, prefix, beforeNavigate, ...props }: WebRowProps) {
  const merchant = useCurrentAccount().token
  const testMode = !useLivemode()
  const { trackUrlOpened } = useOpenUrl()
  return (
    <SearchListItem
      {...props}
      accessoryIcon={ExternalLinkIcon}
      onPress={() => {
        beforeNavigate?.()
        openInWebTillbook({ id, prefix, merchant, testMode, trackAnalytics: trackUrlOpened })
      }}
    />
  )
}

export function SearchProductItem(props: RecordRowProps<{ id: string; name: string | null }>) {
  // A product without a name shows its id twice, as title and as subtitle.
  return <WebRow {...props} title={props.item.name ?? props.item.id} subtitles={[props.item.id]} />
}

type InvoiceItemRow = { id: string; amount: number; currency: string; description: string | null }

export function SearchInvoiceItem(props: RecordRowProps<InvoiceItemRow>) {
  const intl = useIntl()
  const { amount, currency, description } = props.item
  const formattedAmount = intl.formatCurrency(amount, { currency })
  // This row alone passes a prefix; for the others it stays undefined.
  return (
    <WebRow
      {...props}
      prefix="invoiceitems"
      title={intl.formatMessage(messages.invoiceItemTitle, { formattedAmount })}
      subtitles={description ? [description] : []}
    />
  )
}

type OtherRow = { id: string; createdIfKnown?: number | null } & {
  [Field in 'name' | 'displayName' | 'nickname' | 'description' | 'numberOrPlaceholder' | 'number']?:
    string | null
}

export function SearchOtherItem(props: RecordRowProps<OtherRow>) {
  const intl = useIntl()
  const { id, name, displayName, nickname, description, numberOrPlaceholder, number, createdIfKnown } =
    props.item
  // The value is in seconds and the formatter takes milliseconds. Null, undefined and 0 all give
  // no date.
  const date = createdIfKnown
    ? intl.formatDateTime(createdIfKnown * 1000, { style: 'medium-year?-month-day-time' })
    : undefined
  // The order is the priority: the first string becomes the title, the others the subtitles. With
  // the id re_1 and the description "Refund of a cake", the description is the title and re_1 the
  // subtitle. Null and undefined are filtered out first, so they leave no gaps.
  const texts = [name, displayName, nickname, description, numberOrPlaceholder ?? number, id, date]
  const [title = id, ...subtitles] = texts.filter((text) => typeof text === 'string')
  return <WebRow {...props} title={title} subtitles={subtitles} />
}
