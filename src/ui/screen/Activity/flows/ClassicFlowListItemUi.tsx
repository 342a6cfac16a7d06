/*
 * Draws the classic row of a flow from a view that has already been worked out. The destination,
 * time, subtitle and amount each have their own loading state, so a skeleton stands in for the one
 * still pending while the rest can be read. Names and status sit on one side and the amounts on
 * the other, with small helpers for the subtitle and the amount.
 */
import { StyleSheet, View } from 'react-native'
import { LumoSkeleton } from '@/design-system/card/LumoSkeleton'
import { wispColor } from '@/design-system/classic/wispColor'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import {
  ListItem,
  ListItemAdditionalContent,
  ListItemContent,
  ListItemContentContainer,
  ListItemDivider,
  ListItemText,
} from '@/ui/kit/composable/ListItem'
import type { FlowRowUiProps, FlowRowView } from './FlowRowView'
import { FlowStatusBadge } from './FlowStatusBadge'

/** Names are not cut off: a bank account's digits come last. */
const WRAPS = 0

/**
 * A line count of 0 means no limit in React Native, so a long destination wraps onto further
 * lines.
 */
export function ClassicFlowListItemUi({ row, onPress }: FlowRowUiProps) {
  const { destination, time, fee } = row
  // When accessories are not stacked, the amount and fee form a right-aligned column. Otherwise
  // the style is `false`, which React Native ignores, and the container keeps its own layout.
  const { stackAccessories } = useRowStacking()
  return (
    <>
      <ListItem onPress={onPress}>
        <ListItemContentContainer style={styles.top}>
          <ListItemContent>
            {destination.loading ? (
              <LumoSkeleton variant="offset" height={24} width={100} />
            ) : (
              <ListItemText numberOfLines={WRAPS}>{destination.value}</ListItemText>
            )}
            <SubtitleField subtitle={row.subtitle} />
            <View style={styles.timeLine}>
              {time.loading ? (
                <LumoSkeleton variant="offset" height={14} width={80} />
              ) : (
                <ListItemText variant="tertiary" trailing style={styles.time}>
                  {time.value}
                </ListItemText>
              )}
              <FlowStatusBadge status={row.status} />
            </View>
          </ListItemContent>
          <ListItemAdditionalContent style={!stackAccessories && styles.amounts}>
            <FlowAmountText amount={row.amount} isCredit={row.isCredit} />
            {fee ? (
              <ListItemText variant="tertiary" trailing style={tabularFigures}>
                {fee}
              </ListItemText>
            ) : null}
          </ListItemAdditionalContent>
        </ListItemContentContainer>
      </ListItem>
      <ListItemDivider />
    </>
  )
}

/**
 * The missing subtitle is handled first because `field` is read from it next. A flow without one
 * takes up no space, whereas a pending one holds its place with a skeleton.
 */
function SubtitleField({ subtitle }: Pick<FlowRowView, 'subtitle'>) {
  if (!subtitle) return null
  if (subtitle.field.loading) return <LumoSkeleton variant="offset" height={20} width={120} />
  return (
    <ListItemText variant={subtitle.tone} numberOfLines={WRAPS}>
      {subtitle.field.value}
    </ListItemText>
  )
}

function FlowAmountText({ amount, isCredit }: Pick<FlowRowView, 'amount' | 'isCredit'>) {
  // Must stay above the early returns, since a hook has to run on each render, also while the
  // amount is loading.
  const { isDark } = useTheme()
  if (amount.loading) return <LumoSkeleton variant="offset" height={24} width={80} />
  // Checked after loading, so an amount that has settled without a value leaves the place empty
  // instead of showing a skeleton for good.
  if (!amount.value) return null
  // Resolved during render because the colour depends on the dark theme. A debit passes `false` in
  // the style list and keeps the text's normal colour.
  const credit = { color: wispColor('color.feedback.success.500', isDark) }
  return (
    <ListItemText trailing style={[tabularFigures, isCredit && credit]}>
      {amount.value}
    </ListItemText>
  )
}

/**
 * `timeLine` may wrap, so the badge moves below a long time instead of squeezing it, and
 * `maxWidth` keeps the time itself within the row.
 */
const styles = StyleSheet.create({
  top: { alignItems: 'flex-start' },
  timeLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing(1) },
  time: { maxWidth: '100%' },
  amounts: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'flex-end', gap: 0 },
})
