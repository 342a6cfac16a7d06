/*
 * Draws one transaction as a list row, in a classic and a 2026 version. Both take their texts and
 * press handler from `useTransactionRow`, which formats the transaction and decides whether it can
 * be opened, so the two differ in layout and colour only. Each places the amount and a status
 * badge at the trailing side and changes their alignment when the row is stacked.
 */
import { useIntl } from '@wisp/intl'
import { StyleSheet, Text, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useSemanticColors, useTheme } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import type { KeyedTransactionRow } from '@/money-management'
import { useOpenDetail } from '@/navigation/openDetail'
import {
  ListItem,
  ListItemAdditionalContent,
  ListItemContent,
  ListItemContentContainer,
  ListItemDivider,
  ListItemText,
} from '@/ui/kit/composable/ListItem'
import { getVLFATransactionListItemData } from './vlfaRows'
import { VLFAStatusBadge } from './VLFAStatusBadge'

/**
 * `detailRouteParams` is split off here and used up by `onPress`, so the components never handle
 * route parameters themselves. Being a hook, this must be called on every render of a row.
 */
function useTransactionRow(tx: KeyedTransactionRow) {
  const { detailRouteParams, ...data } = getVLFATransactionListItemData(tx, useIntl())
  const openDetail = useOpenDetail()
  // Opening takes both a navigation function and parameters. If either is missing, `onPress` is
  // undefined rather than a handler that does nothing, so the row component can tell that there is
  // nothing to press.
  const onPress =
    openDetail && detailRouteParams ? () => openDetail('activity', detailRouteParams) : undefined
  return { ...data, onPress }
}

/** Its side insets come from the container. */
export function VLFATransactionListItem({ tx }: { tx: KeyedTransactionRow }) {
  const { categoryLabel, secondaryLine, formattedTime, displayAmount, isCredit, status, onPress } =
    useTransactionRow(tx)
  const { isDark } = useTheme()
  // The column style for amount and badge applies only while the accessories are not stacked; once
  // they are, `ListItemAdditionalContent` keeps its own layout.
  const { stackAccessories } = useRowStacking()
  // Used for credits only, and worked out on each render because the shade depends on dark mode.
  // Other amounts keep the colour of the `primary` text variant.
  const credit = { color: wispColor('color.feedback.success.500', isDark) }
  return (
    <>
      <ListItem testID={`vlfa-transaction-${tx._txn_id}`} onPress={onPress}>
        <ListItemContentContainer style={styles.top}>
          <ListItemContent>
            <ListItemText variant="primary">{categoryLabel}</ListItemText>
            {secondaryLine && <ListItemText variant="secondary">{secondaryLine}</ListItemText>}
            <ListItemText variant="tertiary">{formattedTime}</ListItemText>
          </ListItemContent>
          <ListItemAdditionalContent style={!stackAccessories && styles.classicTrailing}>
            <ListItemText variant="primary" trailing style={[tabularFigures, isCredit && credit]}>
              {displayAmount}
            </ListItemText>
            <VLFAStatusBadge status={status} />
          </ListItemAdditionalContent>
        </ListItemContentContainer>
      </ListItem>
      <ListItemDivider />
    </>
  )
}

/** Its side insets come from the container. */
export function NewVLFATransactionListItem({
  tx,
  isLast = false,
}: {
  tx: KeyedTransactionRow
  /**
   * The caller has to say which row is last, as a row cannot know its place in the list; without
   * this the divider is drawn.
   */
  isLast?: boolean
}) {
  // `isCredit` is not taken here: in this look credits and debits share the primary text colour,
  // so only the text of the amount can tell them apart.
  const { categoryLabel, secondaryLine, formattedTime, displayAmount, status, onPress } =
    useTransactionRow(tx)
  return (
    <DSItemRow
      primary={categoryLabel}
      secondary={secondaryLine}
      tertiary={formattedTime}
      accessory={<TrailingContent amount={displayAmount} status={status} />}
      showDivider={!isLast}
      onPress={onPress}
    />
  )
}

/**
 * Amount above badge. The badge renders nothing for some statuses, and the amount then stands
 * alone in the column.
 */
function TrailingContent({ amount, status }: { amount: string; status: string }) {
  const { text } = useSemanticColors()
  // `stacked` comes after `trailing` in the array and overrides just its `alignItems`; the gap
  // between amount and badge stays.
  const { stackRow } = useRowStacking()
  return (
    <View style={[styles.trailing, stackRow && styles.stacked]}>
      <Text style={[TYPOGRAPHY.bodyMediumEmphasized, tabularFigures, { color: text.primary }]}>{amount}</Text>
      <VLFAStatusBadge status={status} variant="2026" />
    </View>
  )
}

/**
 * `classicTrailing` belongs to the classic row, `trailing` and `stacked` to the 2026 one, which
 * takes its gap from the 2026 sizes instead of `spacing`.
 */
const styles = StyleSheet.create({
  top: { alignItems: 'flex-start' },
  classicTrailing: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'flex-end', gap: spacing(0.5) },
  trailing: { alignItems: 'flex-end', justifyContent: 'center', gap: dsSizes.padding.spacing2 },
  stacked: { alignItems: 'flex-start' },
})
