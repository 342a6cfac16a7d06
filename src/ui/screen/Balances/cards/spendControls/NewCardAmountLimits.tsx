/*
 * Lays out a card's spending limits as tiles in rows of one or two, with a button and a bottom
 * sheet for those who may edit. Pressing a tile presents the sheet for that limit's interval, and
 * the button presents it without one. After a successful change the sheet calls back to the
 * parent, which owns the card and has to supply the new one.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { DSButton } from '@/design-system/button/DSButton'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { spendingLimitOptions } from '@/money-management'
import { useIntl } from '@wisp/intl'
import { AmountLimitCard, type CardWithLimits } from './AmountLimitCard'
import { AmountLimitsBottomSheet, type AmountLimitsSheetHandle } from './AmountLimitsBottomSheet'
import { amountLimitsMessages as messages } from './amountLimitsMessages'
import { EmptyCard, sectionStyles } from './sectionParts'

export type NewCardAmountLimitsProps = {
  /** Its list holds only the limits on all spending. */
  card: CardWithLimits
  /**
   * Off unless passed: then the tiles can't be pressed, and neither the button nor the sheet is
   * mounted.
   */
  canEdit?: boolean
  onUpdated: () => unknown
}

/** The card's limits, and how much of each is spent. */
export function NewCardAmountLimits({ card, canEdit = false, onUpdated }: NewCardAmountLimitsProps) {
  const intl = useIntl()
  const { stackAccessories } = useRowStacking()
  // Null while the sheet isn't mounted, hence the optional calls below.
  const sheet = useRef<AmountLimitsSheetHandle>(null)
  const limits = card.authorizationControls?.spendingLimits ?? []
  // When the layout stacks accessories, each limit gets a full row; otherwise two share one.
  const rows = toRows(limits, stackAccessories ? 1 : 2)
  // The add button goes once there are as many limits as options, since none would be left to add.
  // A row's key joins its intervals, so a row whose make-up changes is mounted anew.
  return (
    <View>
      <DSSectionHeader title={intl.formatMessage(messages.title)} />
      <View style={sectionStyles.body}>
        {rows.length === 0 && <EmptyCard text={intl.formatMessage(messages.empty)} />}
        {rows.map((row) => (
          <View key={row.map(({ interval }) => interval).join()} style={styles.row}>
            {row.map((limit, index) => (
              <AmountLimitCard
                key={index}
                card={card}
                limit={limit}
                fullWidth={row.length === 1}
                onPress={canEdit ? (interval) => sheet.current?.present(interval) : undefined}
              />
            ))}
          </View>
        ))}
        {canEdit && limits.length < spendingLimitOptions.length && (
          <DSButton
            type="secondary"
            size="large"
            label={intl.formatMessage(messages.add)}
            onPress={() => sheet.current?.present()}
          />
        )}
      </View>
      {canEdit && (
        <AmountLimitsBottomSheet
          ref={sheet}
          resource={{ type: 'card', cardId: card.id }}
          onSuccess={onUpdated}
        />
      )}
    </View>
  )
}

/** Of an odd number, the first gets a row of its own. */
function toRows<Limit>(limits: readonly Limit[], perRow: number): Limit[][] {
  const rows: Limit[][] = []
  // Starting below zero makes the first row the short one. With 5 limits and 2 per row, start runs
  // -1, 1, 3 and gives the slices 0-1, 1-3 and 3-5. With 4 it starts at zero and gives two full
  // rows, and an empty list gives none. The clamp is needed because slice counts a negative start
  // from the end.
  for (let start = -(limits.length % perRow); start < limits.length; start += perRow)
    rows.push(limits.slice(Math.max(0, start), start + perRow))
  return rows
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: dsSizes.padding.spacing4 } })
