/*
 * Lists facts in two groups of rows, one about the card and one about its holder. The raw values
 * first pass through the formatters of cardInfo, and a long press copies the formatted text. The
 * raw brand and status are still needed, to choose the icon and the tone of the badge.
 */
import { StyleSheet, View } from 'react-native'
import { DSCard } from '@/design-system/card/DSCard'
import { DSMetricBadge } from '@/design-system/card/DSMetricBadge'
import { DSInfoRow, type DSInfoRowProps } from '@/design-system/row/DSInfoRow'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useFontScale } from '@/platform/accessibility'
import { useCopyToClipboard } from '@/ui/kit/useCopyToClipboard'
import { lookUp } from '@/utils/lookUp'
import { useIntl } from '@wisp/intl'
import { statusTone } from '../cardStatus'
import { CardBrandIcon } from '../preview/CardBrandIcon'
import { cardDetailsMessages } from './cardDetailsMessages'
import { type CardInfo, cardInfoMessages as messages, formatBillingAddress, formatCardInfo } from './cardInfo'

/**
 * The address is kept apart from CardInfo because a function of its own formats it; its type is
 * borrowed from that function's parameter.
 */
type Props = CardInfo & { billingAddress: Parameters<typeof formatBillingAddress>[0] | null | undefined }

/** Facts about the card, and about its cardholder, in the 2026 look. */
export function NewCardInfoSection({ billingAddress, ...info }: Props) {
  const intl = useIntl()
  // Grows with the system's font size, to stay in proportion to the text: at a scale of 1.5 the
  // icon is 36 wide.
  const iconSize = 24 * useFontScale()
  const { phoneNumber, brand, type, status } = formatCardInfo(intl, info)
  // The name keeps its row even when it is empty; the other rows go when their value is null or
  // empty. An address with only null parts is formatted to an empty string, so its row goes too.
  // Filtering here, before rendering, lets the last row that is really shown be the one without a
  // divider.
  const cardholderRows = [
    { message: messages.cardholder, value: info.cardholderName },
    { message: messages.email, value: info.email },
    { message: messages.phoneNumber, value: phoneNumber },
    { message: messages.billingAddress, value: billingAddress && formatBillingAddress(billingAddress) },
  ].filter((row, index) => index === 0 || row.value)
  // The status is a plain row with a badge and cannot be copied. A status without a tone of its
  // own gets the neutral one.
  return (
    <View>
      <DSSectionHeader title={intl.formatMessage(messages.title)} />
      <View style={styles.cards}>
        <DSCard style={styles.card}>
          <CopyableInfoRow
            label={intl.formatMessage(messages.brand)}
            value={brand}
            accessory={<CardBrandIcon brand={info.brand} size={iconSize} />}
          />
          <CopyableInfoRow label={intl.formatMessage(messages.cardType)} value={type} />
          <DSInfoRow
            label={intl.formatMessage(messages.status)}
            accessory={<DSMetricBadge label={status} tone={lookUp(statusTone, info.status) ?? 'neutral'} />}
            showDivider={false}
          />
        </DSCard>
        <DSCard style={styles.card}>
          {cardholderRows.map((row, index) => (
            <CopyableInfoRow
              key={row.message.id}
              label={intl.formatMessage(row.message)}
              value={row.value ?? ''}
              showDivider={index < cardholderRows.length - 1}
            />
          ))}
        </DSCard>
      </View>
    </View>
  )
}

/**
 * A component for each row, because the copy hook is bound to one confirmation text and hooks may
 * not be called inside the map over the rows. The row labelled "Email" confirms with "Email
 * copied". The value is required here, since it is what gets copied.
 */
function CopyableInfoRow(props: DSInfoRowProps & { value: string }) {
  const intl = useIntl()
  const copy = useCopyToClipboard(intl.formatMessage(cardDetailsMessages.copied, { label: props.label }))
  return (
    <DSInfoRow
      {...props}
      accessibilityHint={intl.formatMessage(messages.longPressToCopy)}
      onLongPress={() => void copy(props.value)}
    />
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  cards: { gap: padding.spacing4, paddingHorizontal: padding.spacing6 },
  card: { paddingHorizontal: padding.spacing5 },
})
