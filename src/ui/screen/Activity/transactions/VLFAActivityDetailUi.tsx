/*
 * Lays out the detail of one transaction: a header with status badge and amount above a group of
 * labelled rows. The data comes in as optional strings, so amount and times are parsed and
 * formatted here before they are shown. The rows are first collected as pairs of title and value,
 * then drawn by one loop that passes over those without a value.
 */
import { type MessageDescriptor, UNKNOWN_VALUE, useIntl } from '@wisp/intl'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { RowGroup } from '@/ui/kit/RowGroup'
import { RowItem, RowItemSubtitle } from '@/ui/kit/RowItem'
import { vlfaDetailMessages as messages, vlfaStatusMessages } from './vlfaMessages'
import { formatVLFAAmount, formatVLFATime, isVLFAStatusWithBadge, parseVLFAAmount } from './vlfaRows'
import { VLFAStatusBadge } from './VLFAStatusBadge'

/** The route's parameters, and the label of the transaction's financial account. */
export type VLFAActivityDetailUiProps = {
  /** Signed minor units. */
  amountValue?: string
  amountCurrency?: string
  simplifiedType?: string
  balanceName?: string
  description?: string
  counterparty?: string
  created?: string
  postedAt?: string
  voidAt?: string
  status?: string
}

/** The body of a transaction's detail. The screen provides scrolling and insets. */
export function VLFAActivityDetailUi(props: VLFAActivityDetailUiProps) {
  const { amountValue, amountCurrency, status } = props
  const intl = useIntl()
  const formatTime = (text: string | undefined) => formatVLFATime(intl, text, 'medium-month-day-time')
  // A cancel time takes the place of the posted one: if `voidAt` gives a text, the "canceled" row
  // appears and `postedAt` is not shown.
  const voided = formatTime(props.voidAt)
  const statusLabel = getStatusLabel(status)
  // The order here is the order on screen. Balance and type appear in any case, because `||`
  // replaces missing and empty text with the unknown value; the other rows drop out when their
  // value is undefined. The title's id is the React key, so a message may occur just once in the
  // list.
  const rows: [MessageDescriptor, string | undefined][] = [
    [messages.balance, props.balanceName || UNKNOWN_VALUE],
    [messages.type, props.simplifiedType || UNKNOWN_VALUE],
    [messages.description, props.description],
    [messages.counterparty, props.counterparty],
    [messages.created, formatTime(props.created)],
    voided ? [messages.canceled, voided] : [messages.posted, formatTime(props.postedAt)],
    [messages.status, statusLabel && intl.formatMessage(statusLabel)],
  ]
  return (
    <View style={styles.body}>
      <View style={styles.header}>
        <VLFAStatusBadge status={status} />
        <LumoText typography="display.medium" color="color.text" numberOfLines={1} adjustsFontSizeToFit>
          {formatVLFAAmount(intl, parseVLFAAmount(amountValue), amountCurrency)}
        </LumoText>
      </View>
      <RowGroup>
        {rows.map(
          ([title, value]) =>
            value && <DetailRow key={title.id} title={intl.formatMessage(title)} value={value} />,
        )}
      </RowGroup>
    </View>
  )
}

/**
 * Covers the statuses that have a badge and, besides them, `posted`, which has a label in the rows
 * but no badge in the header. For anything else the result is undefined, and the status row is
 * left out.
 */
function getStatusLabel(status: string | undefined) {
  if (isVLFAStatusWithBadge(status)) return vlfaStatusMessages[status]
  return status === 'posted' ? messages.postedStatus : undefined
}

/**
 * Expects text that is already translated and formatted, and adds nothing to it.
 */
export function DetailRow({ title, value }: { title: string; value: string }) {
  return <RowItem title={title} subtitle={<RowItemSubtitle text={value} />} />
}

const styles = StyleSheet.create({
  body: { gap: spacing(3) },
  header: { alignItems: 'center', gap: spacing(1) },
})
