/*
 * Draws a flow's row in the 2026 look: title, type and time on one side, and a column of amount,
 * fee and status on the other. It takes a `FlowRowView` with its texts already formatted and adds
 * only layout and the loading state.
 */
import { useIntl } from '@wisp/intl'
import { StyleSheet, Text, View } from 'react-native'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { flowRowMessages } from './flowMessages'
import type { FlowRowUiProps, FlowRowView } from './FlowRowView'
import { FlowStatusBadge } from './FlowStatusBadge'

export function NewFlowListItemUi({ row, onPress, isLast = false }: FlowRowUiProps) {
  const intl = useIntl()
  const { title, time, amount } = row
  // One loading field puts the whole row into its loading state. Fee and status have no loading
  // form of their own, so they are held back with the amount by leaving out the accessory.
  const isLoading = title.loading || time.loading || amount.loading
  return (
    <DSItemRow
      primary={title.value}
      secondary={row.typeLabel}
      tertiary={time.value}
      state={isLoading ? 'loading' : 'default'}
      loadingAccessibilityLabel={intl.formatMessage(flowRowMessages.loading)}
      accessory={isLoading ? undefined : <AmountColumn {...row} />}
      showDivider={!isLast}
      onPress={onPress}
    />
  )
}

function AmountColumn({ amount, fee, status }: FlowRowView) {
  const { text } = useSemanticColors()
  // In a stacked row the column lines up at the start instead of the end. `stacked` must come
  // after `column` in the style array, as the later `alignItems` wins.
  const { stackRow } = useRowStacking()
  const figure = [tabularFigures, { color: text.primary }]
  // The amount is an empty string for a flow that has only a fee. Its line is then left out, and
  // the fee moves to the top of the column.
  return (
    <View style={[styles.column, stackRow && styles.stacked]}>
      {amount.value ? (
        <Text numberOfLines={1} style={[TYPOGRAPHY.bodyMediumEmphasized, figure]}>
          {amount.value}
        </Text>
      ) : null}
      {fee ? <Text style={[TYPOGRAPHY.labelSmall, figure]}>{fee}</Text> : null}
      <FlowStatusBadge status={status} variant="2026" />
    </View>
  )
}

const styles = StyleSheet.create({
  column: { alignItems: 'flex-end', gap: dsSizes.padding.spacing2 },
  stacked: { alignItems: 'flex-start' },
})
