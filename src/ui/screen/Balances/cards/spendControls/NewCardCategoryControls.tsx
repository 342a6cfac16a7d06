/*
 * Lists a card's merchant categories, each with an allowed or blocked badge, and cuts a long list
 * short with a row that counts the rest. The rows are derived from the authorization controls on
 * each render, so the list changes only when the parent passes new ones. With canEdit there is
 * also a button that presents the editing sheet through a ref, and a successful save there calls
 * onUpdated.
 */
import { useRef } from 'react'
import { View } from 'react-native'
import { DSButton } from '@/design-system/button/DSButton'
import { DSCard } from '@/design-system/card/DSCard'
import { DSMetricBadge } from '@/design-system/card/DSMetricBadge'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { formatCategory } from '@/money-management'
import { useIntl } from '@wisp/intl'
import { categoryControlsMessages as messages } from './categoryControlsMessages'
import { type CategoryLists, getCategoryRows } from './categoryRows'
import { CategoryControlsBottomSheet, type CategoryControlsSheetHandle } from './CategoryControlsBottomSheet'
import { EmptyCard, sectionStyles as styles } from './sectionParts'

export type NewCardCategoryControlsProps = {
  authorizationControls: CategoryLists | null | undefined
  cardId: string
  /**
   * Off unless passed; the sheet is then not mounted, and the list is only for reading.
   */
  canEdit?: boolean
  onUpdated: () => unknown
}

/**
 * Counts the closing summary row too, so the card never grows beyond four rows.
 */
const MOST_ROWS = 4

/** The categories of merchants at which the card may, or may not, be used. */
export function NewCardCategoryControls({
  authorizationControls,
  cardId,
  canEdit = false,
  onUpdated,
}: NewCardCategoryControlsProps) {
  const intl = useIntl()
  const sheet = useRef<CategoryControlsSheetHandle>(null)
  const rows = getCategoryRows(authorizationControls)
  // Four categories are all shown. With five, one row is given up for the summary: three are shown
  // and two are counted. The summary therefore never stands for a single category, which could
  // have had the row itself.
  const shown = rows.length > MOST_ROWS ? rows.slice(0, MOST_ROWS - 1) : rows
  const hiddenCount = rows.length - shown.length
  // The last category keeps its divider when the summary row follows it; otherwise the divider is
  // left off at the bottom of the card.
  return (
    <View>
      <DSSectionHeader title={intl.formatMessage(messages.title)} />
      <View style={styles.body}>
        {rows.length === 0 ? (
          <EmptyCard text={intl.formatMessage(messages.empty)} />
        ) : (
          <DSCard>
            {shown.map(({ name, isAllowed }, index) => (
              <DSItemRow
                key={name}
                primary={formatCategory(intl, name)}
                accessory={
                  <DSMetricBadge
                    tone={isAllowed ? 'positive' : 'negative'}
                    label={intl.formatMessage(isAllowed ? messages.allowed : messages.blocked)}
                  />
                }
                showDivider={index < shown.length - 1 || hiddenCount > 0}
                style={styles.row}
              />
            ))}
            {hiddenCount > 0 && (
              <DSItemRow
                primary={intl.formatMessage(messages.additionalCategories, { count: hiddenCount })}
                showDivider={false}
                style={styles.row}
              />
            )}
          </DSCard>
        )}
        {canEdit && (
          <DSButton
            type="secondary"
            size="large"
            label={intl.formatMessage(messages.edit)}
            onPress={() => sheet.current?.present()}
          />
        )}
      </View>
      {canEdit && (
        <CategoryControlsBottomSheet ref={sheet} resource={{ type: 'card', cardId }} onSuccess={onUpdated} />
      )}
    </View>
  )
}
