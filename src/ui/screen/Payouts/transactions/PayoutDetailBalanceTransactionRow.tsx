/*
 * Draws one balance transaction with its amount, type and date, followed by a divider. The full
 * list and the short section of the payout detail both use it. Whether the row can be pressed is
 * decided in transactionLinks, and the chevron follows that answer.
 */
import { StyleSheet } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronRightIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import type { PayoutBalanceTransactionDisplay } from '@/money-management'
import { useOpenDetail } from '@/navigation/openDetail'
import { ListItem, ListItemContent, ListItemDivider, ListItemText } from '@/ui/kit/composable/ListItem'
import { useIntl } from '@wisp/intl'
import { getBalanceTransactionOnPress } from './transactionLinks'

export function PayoutDetailBalanceTransactionRow({
  balanceTransaction,
}: {
  balanceTransaction: PayoutBalanceTransactionDisplay
}) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // Null when the row leads nowhere, which removes both the press and the chevron. An object ch_1
  // opens the payment; a payout po_1 opens that payout, with -$5.00 passed on as $5.00.
  const onPress = getBalanceTransactionOnPress(balanceTransaction, useOpenDetail())
  // The amount is display text already, and createdAt goes to the formatter as it is, without the
  // scaling from seconds that the older detail does.
  const { id, amount, typeLabel, createdAt } = balanceTransaction
  return (
    <>
      <ListItem
        testID={`payout-balance-transaction-row-${id}`}
        onPress={onPress ?? undefined}
        style={styles.row}
      >
        <ListItemContent>
          <ListItemText style={tabularFigures}>{amount}</ListItemText>
          <ListItemText variant="secondary">{typeLabel}</ListItemText>
          <ListItemText variant="tertiary">
            {intl.formatDateTime(createdAt, { style: 'medium-year?-month-day' })}
          </ListItemText>
        </ListItemContent>
        {onPress && (
          <ChevronRightIcon testID="chevron" width={12} height={12} fill={wispColor('color.icon', isDark)} />
        )}
      </ListItem>
      <ListItemDivider />
    </>
  )
}

const styles = StyleSheet.create({
  // The padding aligns the chevron with that of a section title.
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1.5), paddingRight: spacing(1) },
})
