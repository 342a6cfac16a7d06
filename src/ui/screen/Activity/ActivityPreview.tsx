/*
 * Renders a short block of rows without paging, or a single notice in their place: a spinner, an
 * error or an empty text. The caller owns the request, and this component only ranks its results,
 * with loaded rows before all else. It also tells the balances overview whether the section is
 * still on its first load.
 */
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import {
  BALANCES_OVERVIEW_SECTION_IDS,
  BALANCES_OVERVIEW_SECTION_STATUS,
  useReportBalancesOverviewSectionStatus,
} from '@/ui/records/balance/overviewReadiness'
import { SectionFailure } from '@/ui/sections/SectionFailure'
import { type MessageDescriptor, useIntl } from '@wisp/intl'

type ActivityPreviewProps<Row> = {
  /**
   * Null or undefined means nothing has loaded yet, `[]` that the result is empty.
   */
  rows: readonly Row[] | null | undefined
  loading: boolean
  error: unknown
  /** The element needs a key. */
  renderRow: (row: Row, isLast: boolean) => ReactElement
  errorText: MessageDescriptor
  emptyText: MessageDescriptor
  spinnerTestID: string
}

/** The latest rows inside another screen, which provides the side insets. Rows stay when a refetch fails. */
export function ActivityPreview<Row>({
  rows,
  loading,
  error,
  renderRow,
  errorText,
  emptyText,
  spinnerTestID,
}: ActivityPreviewProps<Row>) {
  const intl = useIntl()
  // A refetch over `[]` is no first load, so the empty text stays instead of a spinner.
  const isFirstLoad = loading && !rows
  // Called before the early returns, as hooks must be. A failure counts as ready too.
  useReportBalancesOverviewSectionStatus(
    BALANCES_OVERVIEW_SECTION_IDS.faActivityPreview,
    isFirstLoad ? BALANCES_OVERVIEW_SECTION_STATUS.loading : BALANCES_OVERVIEW_SECTION_STATUS.ready,
  )
  if (rows?.length) return <View>{rows.map((row, index) => renderRow(row, index === rows.length - 1))}</View>
  // With `[]` and an error the empty text shows, since an earlier request succeeded.
  if (error && !rows && !isFirstLoad)
    return <SectionFailure text={intl.formatMessage(errorText)} isInset={false} />
  return (
    <View style={styles.notice}>
      {isFirstLoad ? (
        <LumoSpinner testID={spinnerTestID} />
      ) : (
        <LumoText typography="body.small" color="color.text.subdued" style={styles.text}>
          {intl.formatMessage(emptyText)}
        </LumoText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', paddingVertical: spacing(3) },
  text: { textAlign: 'center' },
})
