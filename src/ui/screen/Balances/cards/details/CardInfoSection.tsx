/*
 * Lists a card's and its cardholder's details as rows of label and value, and lets the user copy a
 * value with a long press. `formatCardInfo` turns the raw facts into display text, and `InfoRow`
 * arranges them, either beside each other or stacked as `useRowStacking` decides. Rows for the
 * e-mail address and phone number are left out when there is none.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { Badge, BadgeText } from '@/ui/kit/composable/Badge'
import { RowGroup } from '@/ui/kit/RowGroup'
import { useCopyToClipboard } from '@/ui/kit/useCopyToClipboard'
import { lookUp } from '@/utils/lookUp'
import { useIntl } from '@wisp/intl'
import { statusBadgeType } from '../cardStatus'
import { CardBrandIcon } from '../preview/CardBrandIcon'
import { type CardInfo, cardInfoMessages as messages, formatCardInfo } from './cardInfo'

/** Facts about the card and its cardholder, in the classic look. */
export function CardInfoSection(info: CardInfo) {
  const intl = useIntl()
  // These are texts for display. The brand icon and the badge variant below are chosen by the raw
  // `info.brand` and `info.status` instead; passing them the formatted words would break the
  // lookup.
  const { phoneNumber, brand, type, status } = formatCardInfo(intl, info)
  return (
    <RowGroup style={styles.group}>
      <InfoRow label={intl.formatMessage(messages.cardholder)} value={info.cardholderName} />
      {info.email ? <InfoRow label={intl.formatMessage(messages.email)} value={info.email} /> : null}
      {phoneNumber ? <InfoRow label={intl.formatMessage(messages.phoneNumber)} value={phoneNumber} /> : null}
      <InfoRow
        label={intl.formatMessage(messages.brand)}
        value={brand}
        addon={<CardBrandIcon brand={info.brand} size={28} />}
      />
      <InfoRow label={intl.formatMessage(messages.cardType)} value={type} />
      <InfoRow
        label={intl.formatMessage(messages.status)}
        addon={
          <Badge variant={lookUp(statusBadgeType, info.status)}>
            <BadgeText>{status}</BadgeText>
          </Badge>
        }
      />
    </RowGroup>
  )
}

type InfoRowProps = {
  label: string
  /** A long press copies it. */
  value?: string
  /**
   * Drawn after the value, or alone: the status row has a badge and no value, so it cannot be
   * copied.
   */
  addon?: ReactNode
}

function InfoRow({ label, value, addon }: InfoRowProps) {
  const intl = useIntl()
  const copy = useCopyToClipboard()
  const { stackAccessories } = useRowStacking()
  // When stacked, the row becomes a column, and the styles that push the value to the end are
  // dropped, so label and value both begin at the start edge.
  const row = [styles.row, stackAccessories && styles.stacked]
  const content = (
    <>
      <LumoText typography="body.medium" color="color.text.subdued">
        {label}
      </LumoText>
      <View style={[styles.values, !stackAccessories && styles.atEnd]}>
        {value ? (
          <LumoText
            typography="body.medium"
            color="color.text"
            style={[styles.value, !stackAccessories && styles.right]}
          >
            {value}
          </LumoText>
        ) : null}
        {addon}
      </View>
    </>
  )
  // Without a value there is nothing to copy, so the row is a plain view and is not announced as a
  // button.
  if (!value) return <View style={row}>{content}</View>
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityHint={intl.formatMessage(messages.longPressToCopy)}
      onLongPress={() => void copy(value)}
      style={row}
    >
      {content}
    </Pressable>
  )
}

/**
 * The automatic margin in `atEnd` keeps a value at the end of the row even after it has wrapped
 * below its label. `maxWidth` and `flexShrink` hold a long value within the row's width, where its
 * text can break.
 */
const styles = StyleSheet.create({
  group: { marginHorizontal: spacing(2), marginTop: spacing(2) },
  // A value that does not fit beside its label moves below it, so that an e-mail address stays in one piece.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing(2),
    minHeight: spacing(6),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1),
  },
  stacked: { flexDirection: 'column', alignItems: 'flex-start', justifyContent: 'center' },
  values: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    gap: spacing(1),
  },
  atEnd: { marginStart: 'auto' },
  value: { flexShrink: 1, minWidth: 0 },
  right: { textAlign: 'right' },
})
